import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';

import { awaitOtp } from './OtpForm';
import { forgetCurrentUser, setCurrentUserPhone } from '@/core/account/session';
import type { Reply } from '@/core/wire/replies';
import type { TextKey } from '@/strings';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { type Check, passes } from '@/widgets/fields/formChecks';
import { numberCheck, phoneNumberIn } from '@/widgets/fields/phoneNumber';
import { styles as shared } from '@/widgets/look/styles';
import { usePlatform } from '@/widgets/platform';
import { Screen } from '@/widgets/Screen';

interface Props extends Pick<ComponentProps<typeof Screen>, 'title'> {
  /** The title of the field, which also says what is missing. */
  field: TextKey;
  check: (phone: string) => Check;
  /** Has a one-time password sent to the number, which is the current user's by then. */
  request: () => Promise<Reply>;
  refusal: 'warning' | 'leave';
  onSent: () => void;
}

/** A screen that takes a phone number and has a one-time password sent to it. */
export function PhoneForm({ title, field, check, request, refusal, onSent }: Props) {
  const { ask } = usePlatform();
  const [typed, setTyped] = useState('');

  function changeNumber(text: string) {
    forgetCurrentUser();
    setTyped(phoneNumberIn(text));
  }

  async function submit() {
    if (!passes([numberCheck(typed, field), check(typed)])) return;
    setCurrentUserPhone(typed);
    const reply = await ask(request, { refusal, holds: true });
    if (reply && awaitOtp(reply)) onSent();
  }

  return (
    <Screen title={title} bar="beforeLogin" button="globalStrings.btn_global_next" onButton={submit}>
      <View style={shared.form}>
        <AppTextField
          title={field}
          type="numeric"
          value={typed}
          onChangeText={changeNumber}
          onSubmit={submit}
        />
      </View>
    </Screen>
  );
}
