import kovalta from '../builds/kovalta';
import { localBuildValues } from '../sandbox/keys';

/** Tests run in the default build, with the keys of this checkout. */
export default function setup() {
  process.env.EXPO_PUBLIC_BUILD = JSON.stringify({ ...kovalta, ...localBuildValues('.local') });
}
