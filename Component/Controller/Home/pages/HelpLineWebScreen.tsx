import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { buildValue } from '@/core/config';
import { WebPage } from '@/device/window/webPage';

/** The help on the web. */
export function HelpLineWebScreen() {
  const [isLoading, setLoading] = useState(true);
  return (
    <View style={styles.page}>
      <WebPage title="Help" page={buildValue('HelpURL')} onLoading={setLoading} />
      {isLoading && <ActivityIndicator size="large" color="#009688" style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, paddingTop: 40 } });
