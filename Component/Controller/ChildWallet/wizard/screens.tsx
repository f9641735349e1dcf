import { ChildWalletWizard } from './ChildWalletWizard';
import { wizardTitle } from './modes';
import { StepBar } from './StepBar';
import { askForFields } from '@/Component/Controller/ChildWallet/children';
import type { StoredChild } from '@/Component/Controller/ChildWallet/useStoredChild';
import { type Concealed, reveal } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { Form } from '@/forms/Form';
import { parseFieldInfo } from '@/forms/pages';
import { Screen } from '@/widgets/Screen';
import { Spinner } from '@/widgets/Spinner';
import { useFetched } from '@/widgets/useFetched';

declare module '@/core/routes' {
  interface RouteParams {
    ChildWalletEdit: { child: Concealed<StoredChild> };
  }
}

export function ChildWalletCreation() {
  const { result: form } = useFetched(askForFields, (reply) => new Form(parseFieldInfo(reply)), {
    refusal: 'leave',
    once: true,
  });
  return form ? (
    <ChildWalletWizard mode="creation" start={{ form }} />
  ) : (
    <Screen title={wizardTitle} top={<StepBar current={0} />}>
      <Spinner />
    </Screen>
  );
}

export const ChildWalletEdit = ({ params }: ScreenProps<'ChildWalletEdit'>) => (
  <ChildWalletWizard mode="edit" start={reveal(params.child)} />
);
