import { nameBuild } from './scripts/carriedBuild.ts';

// The app's configuration reads its build as it is loaded, so that has to be named first.
nameBuild(__dirname);
const { conditionForQuorelDeployment }: typeof import('./core/config.ts') = require('./core/config.ts');

/** Only the Quorel editions carry the push service that they use. */
const absent = { platforms: { android: null, ios: null } };

export default conditionForQuorelDeployment() ? {} : { dependencies: { 'react-native-onesignal': absent } };
