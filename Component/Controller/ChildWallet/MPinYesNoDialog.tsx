import { useState } from 'react';

import { YesNoDialog } from '@/widgets/dialogs/YesNoDialog';
import { MpinField } from '@/widgets/fields/MpinField';

interface Props {
  title: string;
  handleOkPress: (mpin: string) => void;
  handleNoPress: () => void;
}

/** A question whose yes takes the MPIN. Its owner checks that, and closes it. */
export function MPinYesNoDialog({ title, handleOkPress, handleNoPress }: Props) {
  const [mpin, setMpin] = useState('');
  return (
    <YesNoDialog title={title} onAnswer={(isYes) => (isYes ? handleOkPress(mpin) : handleNoPress())}>
      <MpinField
        title="activationcredentialsStrings.lbl_credentialscreen_enter_mpin"
        value={mpin}
        onChangeText={setMpin}
        toggle="invitingEye"
      />
    </YesNoDialog>
  );
}
