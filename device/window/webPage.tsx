import { useAssets } from 'expo-asset';
import { WebView } from 'react-native-webview';

import { openAddress } from '@/device/sharing/links';

interface Props {
  title: string;
  /** The address of a page, or one that is shipped with the app. */
  page: string | number;
  onLoading?: (isLoading: boolean) => void;
}

/** A web page within a screen. */
export const WebPage = ({ page, ...frame }: Props) =>
  typeof page === 'string' ? <Page {...frame} uri={page} /> : <ShippedPage {...frame} page={page} />;

type Frame = Omit<Props, 'page'>;

function ShippedPage({ page, ...frame }: Frame & { page: number }) {
  // The page has to lie in a file: a web view cannot look into the app's package.
  const [files] = useAssets(page);
  const uri = files?.[0]?.localUri;
  return uri && <Page {...frame} uri={uri} />;
}

/** Only pages are shown here. Any other link opens the app that is made for it, such as the dialler. */
function isPage({ url }: { url: string }): boolean {
  const isShown = /^(https?|file|about|data|blob):/i.test(url);
  if (!isShown) void openAddress(url);
  return isShown;
}

const Page = ({ title, uri, onLoading }: Frame & { uri: string }) => (
  <WebView
    aria-label={title}
    source={{ uri }}
    // What this doesn't name, the library opens only if it can see an app for it, and Android hides the dialler.
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={isPage}
    allowFileAccess
    onLoadStart={() => onLoading?.(true)}
    onLoadEnd={() => onLoading?.(false)}
  />
);
