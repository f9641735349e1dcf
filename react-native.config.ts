import { nameBuild } from './scripts/carriedBuild.ts';

// The app's configuration reads its build as it is loaded, so that has to be named first.
nameBuild(__dirname);
const {
  conditionForQuorelDeployment,
  readsIdCards,
}: typeof import('./core/config.ts') = require('./core/config.ts');

const absent = { platforms: { android: null, ios: null } };

/** A build carries the push service and the text recogniser only if it uses them. */
export default {
  dependencies: {
    ...(!conditionForQuorelDeployment() && { 'react-native-onesignal': absent }),
    ...(!readsIdCards() && { '@react-native-ml-kit/text-recognition': absent }),
  },
};
