import { Asset } from 'expo-asset';

interface Props {
  title: string;
  page: string | number;
  onLoading?: (isLoading: boolean) => void;
}

/** A web page within a screen. */
export const WebPage = ({ title, page, onLoading }: Props) => (
  <iframe
    title={title}
    src={typeof page === 'string' ? page : Asset.fromModule(page).uri}
    onLoad={() => onLoading?.(false)}
    sandbox="allow-scripts"
    style={{ flex: 1, border: 0 }}
  />
);
