import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { SavedWallet } from './draft';
import { modes, wizardTitle } from './modes';
import { ServicesStep } from './ServicesStep';
import { StepBar } from './StepBar';
import { LimitsStep, PersonalStep } from './steps';
import { merchantCategories } from '@/Component/Controller/ChildWallet/children';
import { limitChecks, noLimits, readLimits } from '@/Component/Controller/ChildWallet/limits';
import { getServiceList } from '@/Component/Controller/ChildWallet/offer';
import { readServices, serviceChecks } from '@/Component/Controller/ChildWallet/services';
import type { StoredChild } from '@/Component/Controller/ChildWallet/useStoredChild';
import { WalletScanner } from '@/Component/Controller/CustomQRScan/WalletScanner';
import { conceal } from '@/core/handOver';
import { useMoves } from '@/core/navigation';
import { SetSubThreshold } from '@/core/wire/operations';
import { type Members, textOf } from '@/core/wire/replies';
import { PHONE_KEY } from '@/core/wire/vocabulary';
import { useIsReadingFile } from '@/forms/fields/DocumentUploader';
import { useLookup, useLookups } from '@/forms/lookups/useLookup';
import { generalOf } from '@/forms/pages';
import type { TextKey } from '@/strings';
import { Button, ButtonRow } from '@/widgets/Button';
import { tell } from '@/widgets/dialogs/alerts';
import { useTapShield } from '@/widgets/dialogs/tapShield';
import { passes } from '@/widgets/fields/formChecks';
import { useFields } from '@/widgets/fields/useFields';
import { styles as shared } from '@/widgets/look/styles';
import { Screen } from '@/widgets/Screen';

/** The place of each step in the bar, where Back leads from it, and what its other button says. */
const steps = {
  personal: { place: 0, back: undefined, forward: 'globalStrings.btn_global_next' },
  limits: { place: 1, back: 'personal', forward: 'globalStrings.btn_global_next' },
  services: { place: 2, back: 'limits', forward: 'globalStrings.btn_global_submit' },
  scan: { place: 2, back: 'services', forward: 'globalStrings.lbl_global_Cancel' },
} as const satisfies Record<string, { place: number; back?: string; forward: TextKey }>;

const ownLimits = {
  method: SetSubThreshold.MethodName,
  read: (reply: Members) => readLimits(reply.AsrThresholdData) ?? noLimits,
};

interface Props {
  mode: keyof typeof modes;
  /** A stored child, or only an empty form. */
  start: Pick<StoredChild, 'form'> & Partial<StoredChild>;
}

/** Collects a child's personal data, limits and services. Its arrow and the back key leave it from any step. */
export function ChildWalletWizard({ mode: modeName, start }: Props) {
  const mode = modes[modeName];
  const { open, leave, leavePast } = useMoves();
  const [step, setStep] = useState<keyof typeof steps>('personal');
  const [offer] = useState(getServiceList);
  const [form, setForm] = useState(start.form);
  const [draft, set] = useFields({
    usesParentPhone: false,
    limits: start.limits ?? noLimits,
    services: readServices(start.record?.ServiceInfo, offer),
  });
  const [merchantNumber, setMerchantNumber] = useState('');
  const [scanned, setScanned] = useState('');
  /** Set once the platform has taken the draft, or a part of it. */
  const [saved, setSaved] = useState<SavedWallet>();
  const lookups = useLookups(mode.lookups, start.lookups);
  const isReadingFile = useIsReadingFile();
  const parentLimits = useLookup(lookups, ownLimits).result;
  const categories = useLookup(lookups, merchantCategories);
  // An update without a number would leave the wallet the one that it has been saved with.
  const offersParentPhone = mode.offersParentPhone && !saved?.Phone;
  const locked = draft.usesParentPhone ? [PHONE_KEY] : [];

  const backToList = () => leavePast(mode.openedByList);

  function navigateToConfirmScreen() {
    const { phone: ChildPhone } = start;
    const stored =
      ChildPhone === undefined ? undefined : { ChildPhone, Phone: textOf(form.stored?.general.Phone) };
    const review = {
      draft: { ...draft, form },
      offer,
      lookups,
      wallet: saved ?? stored,
      success: mode.success,
    };
    open('ChildWalletConfirm', { review: conceal({ ...review, onSaved: setSaved, backToList }) });
  }

  const onward = {
    personal() {
      const fault = form.fault(undefined, locked);
      if (fault) void tell(fault);
      else if (generalOf(form.fieldList).fields.length > 0) setStep('limits');
    },
    limits: () => passes(limitChecks(draft.limits, parentLimits)) && setStep('services'),
    services: () => passes(serviceChecks(draft.services)) && navigateToConfirmScreen(),
    scan: () => setStep('services'),
  };

  const { place, back, forward } = steps[step];
  const footer = (
    <Footer>
      {back && <Button label="globalStrings.btn_global_back" onPress={() => setStep(back)} isSecondary />}
      <Button label={forward} onPress={onward[step]} isDisabled={isReadingFile} />
    </Footer>
  );
  return (
    // Each step is a screen of its own, which begins at its top.
    <Screen
      key={step}
      title={wizardTitle}
      // What lies below no longer tells the truth once something is saved.
      onBack={saved ? backToList : leave}
      top={<StepBar current={place} />}
      footer={footer}
      scroll={step !== 'scan'}
    >
      {step === 'personal' && (
        <PersonalStep
          form={form}
          setForm={setForm}
          lookups={lookups}
          locked={locked}
          usesParentPhone={draft.usesParentPhone}
          onParentPhone={offersParentPhone ? set.usesParentPhone : undefined}
        />
      )}
      {step === 'limits' && <LimitsStep limits={draft.limits} onChange={set.limits} />}
      {step === 'services' && (
        <ServicesStep
          offer={offer}
          categories={categories}
          services={draft.services}
          onChange={set.services}
          number={merchantNumber}
          scanned={scanned}
          onNumber={setMerchantNumber}
          onScan={() => setStep('scan')}
        />
      )}
      {step === 'scan' && (
        <WalletScanner
          accepts={mode.accepts}
          onWallet={({ WalletID = '' }) => {
            setMerchantNumber(WalletID);
            setScanned(WalletID);
            setStep('services');
          }}
        />
      )}
    </Screen>
  );
}

/** The second tap of a double one must not reach the button that takes its place. */
function Footer({ children }: { children: ReactNode }) {
  useTapShield();
  return <ButtonRow style={[shared.containerWidth, styles.footer]}>{children}</ButtonRow>;
}

const styles = StyleSheet.create({
  footer: { marginTop: 16, marginBottom: 16 },
});
