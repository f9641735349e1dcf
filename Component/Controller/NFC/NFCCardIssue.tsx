import { useState } from 'react';

import { getCurrentStage, issueCard, stageIn } from './cardCalls';
import { TapView } from './TapView';
import { readTag, useTagSession, warnOf } from './useTagSession';
import { GetCurrentStageForNFCEnum } from '@/core/enums';
import { useMoves } from '@/core/navigation';
import { callPlatform, operation } from '@/core/wire/calls';
import { generateDeviceOTPJSON, ValidateDeviceMPINJSON, ValidateDeviceOTPJSON } from '@/core/wire/operations';
import { getActivationOtpResponse, type Members } from '@/core/wire/replies';
import { MoneyForm } from '@/forms/transaction/MoneyForm';
import { strings } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { OtpDialog } from '@/widgets/dialogs/OtpDialog';
import { useQuestion } from '@/widgets/dialogs/useQuestion';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { passes } from '@/widgets/fields/formChecks';
import { MpinField } from '@/widgets/fields/MpinField';
import { numberCheck, phoneNumberIn } from '@/widgets/fields/phoneNumber';
import { usePlatform } from '@/widgets/platform';
import { Screen } from '@/widgets/Screen';

const { activated, issued } = GetCurrentStageForNFCEnum;

const words = {
  title: 'CardIssueScreenStrings.lbl_CardIssueScreen_heading',
  off: 'CardIssueScreenStrings.msg_CardIssueScreen_nfc_not_enabled',
  issuedAlready: 'CardIssueScreenStrings.msg_CardIssueScreen_nfc_tag_already_issued',
  notActivated: 'CardIssueScreenStrings.msg_CardIssueScreen_nfc_tag_not_in_activated_stage',
  wrongCard: 'CardIssueScreenStrings.msg_CardIssueScreen_wrong_card_tapped',
  unpaired: 'CardIssueScreenStrings.msg_CardIssueScreen_card_unpaired',
  issued: 'CardIssueScreenStrings.msg_CardIssueScreen_card_issued_successfully',
} as const;

/** Each step knows what those before it have proved. */
type Step =
  | { at: 'firstTap' }
  | { at: 'phone'; firstTag: string }
  | { at: 'mpin' | 'secondTap'; firstTag: string; phone: string };

/** Gives an activated tag to a customer, who consents with a one-time password and their MPIN. */
export function NFCCardIssue() {
  const [step, setStep] = useState<Step>({ at: 'firstTap' });
  switch (step.at) {
    case 'firstTap':
      return <FirstTap onActivated={(firstTag) => setStep({ at: 'phone', firstTag })} />;
    case 'phone':
      return <CustomerPhone onConfirmed={(phone) => setStep({ ...step, at: 'mpin', phone })} />;
    case 'mpin':
      return <CustomerMpin phone={step.phone} onConfirmed={() => setStep({ ...step, at: 'secondTap' })} />;
    case 'secondTap':
      return <SecondTap {...step} />;
  }
}

function FirstTap({ onActivated }: { onActivated: (serialNumber: string) => void }) {
  const { leave } = useMoves();
  const isActivated = useStageCheck();
  useTagSession(words.off, async ({ withTag }) => {
    const tapped = await withTag(readTag);
    if (tapped.trouble) return leave();
    const { serialNumber } = tapped.result;
    if (await isActivated(serialNumber)) onActivated(serialNumber);
  });
  return <TapPage />;
}

function CustomerPhone({ onConfirmed }: { onConfirmed: (phone: string) => void }) {
  const ask = useAsking();
  const [phone, setPhone] = useState('');
  const [askOtp, question] = useQuestion<undefined, string>();

  /** The reply holds the password too. That is the customer's consent, and has to come from them. */
  async function sendOtp() {
    const reply = await ask(generateDeviceOTPJSON.MethodName, { Phone: phone });
    return reply && { OTPRequestID: getActivationOtpResponse(reply).otpRequestID };
  }

  // It goes on with the number that the password was sent to, whatever the field says by then.
  async function submit() {
    if (!passes([numberCheck(phone, 'CardIssueScreenStrings.msg_CardIssueScreen_enter_phone_number')]))
      return;
    const sent = await sendOtp();
    const OTP = sent && (await askOtp(undefined));
    if (OTP && (await ask(ValidateDeviceOTPJSON.MethodName, { OTP, ...sent }))) onConfirmed(phone);
  }

  return (
    <MoneyForm title={words.title} onSubmit={submit}>
      <AppTextField
        title="CardIssueScreenStrings.lbl_CardIssueScreen_phone_number"
        type="numeric"
        value={phone}
        onChangeText={(text) => setPhone(phoneNumberIn(text))}
        onSubmit={submit}
      />
      {question && <OtpDialog onCode={question.answer} onClose={question.answer} />}
    </MoneyForm>
  );
}

function CustomerMpin({ phone, onConfirmed }: { phone: string; onConfirmed: () => void }) {
  const ask = useAsking();
  const [mpin, setMpin] = useState('');

  async function submit() {
    if (!passes([[mpin === '', 'CardIssueScreenStrings.msg_CardIssueScreen_enter_mpin']])) return;
    // It was typed for this one attempt, on somebody else's phone.
    setMpin('');
    if (await ask(ValidateDeviceMPINJSON.MethodName, { MPin: mpin, Phone: phone })) onConfirmed();
  }

  return (
    <MoneyForm title={words.title} onSubmit={submit}>
      <MpinField
        title="CardIssueScreenStrings.lbl_CardIssueScreen_MPIN"
        toggle="link"
        value={mpin}
        onChangeText={setMpin}
        onSubmit={submit}
      />
    </MoneyForm>
  );
}

function SecondTap({ firstTag, phone }: { firstTag: string; phone: string }) {
  const { leave } = useMoves();
  const { change } = usePlatform();
  const isActivated = useStageCheck();
  useTagSession(words.off, async ({ withTag }) => {
    const tapped = await withTag(readTag);
    if (tapped.trouble) return leave();
    const { serialNumber, record } = tapped.result;
    if (record === 'blank') return warnOf(words.wrongCard);
    if (record === 'foreign') return warnOf(words.wrongCard).then(leave);
    // A card that is issued already would be refused its new stage, and then be taken from its owner.
    if (serialNumber !== firstTag && !(await isActivated(serialNumber))) return;

    const reply = await change(() => issueCard(serialNumber, phone), { refusal: 'leave' });
    if (!reply) return;
    await (reply.isUndone ? warnOf(words.unpaired) : tell(strings(words.issued), 'success'));
    leave();
  });
  return <TapPage />;
}

const TapPage = () => (
  <Screen title={words.title} scroll={false}>
    <TapView text="CardIssueScreenStrings.msg_CardIssueScreen_please_tap_card" />
  </Screen>
);

/** Whether a tag can be issued. If not, the user is told and the screen closes. */
function useStageCheck() {
  const { leave } = useMoves();
  const { ask } = usePlatform();
  return async (serialNumber: string) => {
    const asked = await ask(() => getCurrentStage(serialNumber), { refusal: 'leave', holds: true });
    if (!asked) return false;
    const stage = stageIn(asked);
    if (stage !== activated)
      await warnOf(stage === issued ? words.issuedAlready : words.notActivated).then(leave);
    return stage === activated;
  };
}

/** A call about the customer. After a refusal the step stays, and can be tried again. */
function useAsking() {
  const { ask } = usePlatform();
  return (method: string, members: Members) =>
    ask(() => callPlatform(operation(method, members)), { refusal: 'warning', holds: true });
}
