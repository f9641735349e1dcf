import { useEffect } from 'react';

import { onConnection } from '@/device/network';
import { strings } from '@/strings';
import { showAlertDialog } from '@/widgets/dialogs/alerts';

/** Tells the user each time the phone loses its connection. */
export function OfflineNotice() {
  useEffect(() => {
    let wasConnected = true;
    return onConnection((isConnected) => {
      if (wasConnected && !isConnected) {
        void showAlertDialog('Internet not connected', '', strings('globalStrings.lbl_global_ok'));
      }
      wasConnected = isConnected;
    });
  }, []);
  return null;
}
