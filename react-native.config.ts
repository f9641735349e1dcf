import { conditionForQuorelDeployment } from './core/config.ts';

/** Only the Quorel editions carry the push service that they use. */
const absent = { platforms: { android: null, ios: null } };

export default conditionForQuorelDeployment() ? {} : { dependencies: { 'react-native-onesignal': absent } };
