import { useAssets } from 'expo-asset';
import { WebView } from 'react-native-webview';

interface Props {
  title: string;
  /** The address of a page, or one that is shipped with the app. */
  page: string | number;
}

/** A web page within a screen. */
export const WebPage = ({ title, page }: Props) =>
  typeof page === 'string' ? <Page title={title} uri={page} /> : <ShippedPage title={title} page={page} />;

function ShippedPage({ title, page }: { title: string; page: number }) {
  // The page has to lie in a file: a web view cannot look into the app's package.
  const [files] = useAssets(page);
  const uri = files?.[0]?.localUri;
  return uri && <Page title={title} uri={uri} />;
}

const Page = ({ title, uri }: { title: string; uri: string }) => (
  <WebView aria-label={title} source={{ uri }} originWhitelist={['*']} allowFileAccess />
);
