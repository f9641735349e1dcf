import { ChildWalletWizard } from './ChildWalletWizard';
import { wizardTitle } from './modes';
import { StepBar } from './StepBar';
import { askForFields } from '@/Component/Controller/ChildWallet/children';
import type { StoredChild } from '@/Component/Controller/ChildWallet/useStoredChild';
import { type Concealed, type ReturnData, reveal } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { Form } from '@/forms/Form';
import { parseFieldInfo } from '@/forms/pages';
import { Screen } from '@/widgets/Screen';
import { Spinner } from '@/widgets/Spinner';
import { useFetched } from '@/widgets/useFetched';

declare module '@/core/routes' {
  interface RouteParams {
    ChildWalletCreation: { returnData: ReturnData };
    ChildWalletEdit: { child: Concealed<StoredChild>; returnData: ReturnData };
  }
}

export function ChildWalletCreation({ params }: ScreenProps<'ChildWalletCreation'>) {
  const [form] = useFetched(askForFields, (reply) => new Form(parseFieldInfo(reply)), { refusal: 'leave' });
  return form ? (
    <ChildWalletWizard mode="creation" start={{ form }} returnData={params.returnData} />
  ) : (
    <Screen title={wizardTitle} top={<StepBar current={0} />}>
      <Spinner />
    </Screen>
  );
}

export const ChildWalletEdit = ({ params }: ScreenProps<'ChildWalletEdit'>) => (
  <ChildWalletWizard mode="edit" start={reveal(params.child)} returnData={params.returnData} />
);
