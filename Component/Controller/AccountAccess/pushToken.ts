import { conditionForQuorelDeployment } from '../../../core/config';
import { getData } from '../../../core/storage';

/** Under which name the platform's push messages reach this phone; empty until the push service has told it. */
export const pushToken = async (): Promise<string> =>
  (await getData(conditionForQuorelDeployment() ? 'OneSignalToken' : 'fcmToken')) ?? '';
