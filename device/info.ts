import { manufacturer, modelName } from 'expo-device';
import { getIpAddressAsync } from 'expo-network';
import { Dimensions, Platform } from 'react-native';

const { width, height } = Dimensions.get('window');

/** The system, the model, the window and the maker of this phone, as the platform wants to read them. */
export const terminalInfo = [
  Platform.OS === 'ios' ? 'ios' : 'android',
  modelName ?? '',
  `${width}x${height}`,
  manufacturer ?? '',
].join(',');

/** Today's phones tell no app their hardware address. */
export const macAddress = '';

/** Empty until the phone has reported it. A browser would ask an outside service, so there it stays empty. */
export let ipaddress = '';
if (Platform.OS !== 'web')
  void getIpAddressAsync().then(
    (address) => (ipaddress = address),
    () => {},
  );
