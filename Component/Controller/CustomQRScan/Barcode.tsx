import { StyleSheet, View } from 'react-native';

import { ZxingView } from '@/device/scanning/ZxingView';

const sample = { WalletID: '1', ResellerName: 'Abcdef', CountryDiallingCode: '91', UserType: '2' };

/** A sample QR code to try scanners on. */
export const Barcode = () => (
  <View style={styles.page}>
    <ZxingView text={JSON.stringify(sample)} size={300} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#F5FCFF' },
});
