import { useEffect } from 'react';

import { isConnected, onConnection } from '@/device/connection/network';
import { strings } from '@/strings';
import { showAlertDialog } from '@/widgets/dialogs/alerts';

/** Tells the user that the phone has no connection, and each time that it loses one. */
export function OfflineNotice() {
  useEffect(() => {
    let wasConnected = true;
    const report = (isOnline: boolean) => {
      if (wasConnected && !isOnline) {
        void showAlertDialog('Internet not connected', '', strings('globalStrings.lbl_global_ok'));
      }
      wasConnected = isOnline;
    };
    void isConnected().then(report);
    return onConnection(report);
  }, []);
  return null;
}
