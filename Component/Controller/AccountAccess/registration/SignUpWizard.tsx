import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useIdCard } from './useIdCard';
import { type SignUp, useRegistrationOtp } from './useRegistrationOtp';
import type { AccountKind } from '@/core/account/accountKinds';
import { AccessType, buildValue, FLAGFROM_SELF_SIGNUP, TerminalType } from '@/core/config';
import { conceal } from '@/core/handOver';
import { useMoves } from '@/core/navigation';
import { operation } from '@/core/wire/calls';
import { GenerateRegistrationOtp } from '@/core/wire/operations';
import type { Members } from '@/core/wire/replies';
import { terminalInfo } from '@/device/info';
import { openAddress } from '@/device/sharing/links';
import type { Chain } from '@/forms/accounts/chains';
import { formMembers } from '@/forms/accounts/requests';
import type { FormMaps } from '@/forms/Form';
import { FormWizard } from '@/forms/FormWizard';
import { useNewForm } from '@/forms/useNewForm';
import { passes } from '@/widgets/fields/formChecks';
import { TickRow } from '@/widgets/fields/TickRow';

export interface SignUpRow extends Chain {
  kind: AccountKind;
  /** The operation that registers an account of this kind. */
  registration: string;
  bar?: 'beforeLogin';
  readsIdCard?: boolean;
}

/** A newcomer opens an account: a few choices, the platform's form, the terms. The one-time password follows. */
export function SignUpWizard({ kind, registration, bar, readsIdCard = false, members, ...plan }: SignUpRow) {
  const { open } = useMoves();
  const requestOtp = useRegistrationOtp();
  const { chosen, ...wizard } = useNewForm({ ...plan, road: 'plain' });
  const [isAgreed, setAgreed] = useState(false);
  useIdCard(wizard, readsIdCard);

  async function goOn(maps: FormMaps) {
    if (!passes([[!isAgreed, 'SelfsignupScreenStrings.msg_SelfsignupScreen_acceptTerms']])) return;
    const filledIn = { ...members(chosen), ...formMembers(kind.create, maps) };
    const signUp: SignUp = {
      flagFrom: FLAGFROM_SELF_SIGNUP,
      requestJsonForOTP: conceal(makeRegistrationOTPRequestEntity(kind, filledIn, maps)),
      requestJsonForSubReg: conceal(makeSubscriberRegistrationRequestEntity(registration, filledIn)),
    };
    if (buildValue('SECURITY_QUESTION') !== 'false') return open('SecurityQuestions', signUp);
    await requestOtp(signUp);
  }

  return (
    <FormWizard
      {...wizard}
      title="SelfsignupScreenStrings.lbl_SelfsignupScreen_header"
      bar={bar}
      below={
        <View style={styles.terms}>
          <TickRow link={terms} isTicked={isAgreed} onChange={setAgreed} />
        </View>
      }
      lastButton="globalStrings.btn_global_next"
      onFinish={goOn}
    />
  );
}

const termsAddress = buildValue('TermsURL');
const terms = {
  label: 'SelfsignupScreenStrings.lbl_SelfsignupScreen_accept_termscondition',
  onPress: termsAddress ? () => void openAddress(termsAddress) : undefined,
} as const;

const makeRegistrationOTPRequestEntity = (kind: AccountKind, filledIn: Members, maps: FormMaps) =>
  operation(GenerateRegistrationOtp.MethodName, {
    ...filledIn,
    Phone: maps.GeneralInfoMap[0].Phone,
    UserType: kind.type,
  });

const makeSubscriberRegistrationRequestEntity = (method: string, filledIn: Members) =>
  operation(method, {
    ...filledIn,
    UserType: AccessType,
    IsActive: '1',
    TerminalType,
    TerminalInfo: terminalInfo,
  });

const styles = StyleSheet.create({
  terms: { marginTop: 20 },
});
