import { Asset } from 'expo-asset';

/** A web page within a screen. */
export const WebPage = ({ title, page }: { title: string; page: string | number }) => (
  <iframe
    title={title}
    src={typeof page === 'string' ? page : Asset.fromModule(page).uri}
    sandbox="allow-scripts"
    style={{ flex: 1, border: 0 }}
  />
);
