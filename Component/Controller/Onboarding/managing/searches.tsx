import { useState } from 'react';
import { View } from 'react-native';

import { getCustomerPersonalInfoResponse } from './CustomerPersonalInfo';
import { managed } from './kinds';
import { accountKind, type AccountKindName, type EntityKind, kindOfFound } from '@/core/account/accountKinds';
import { getAgentPersonalInfoResponse } from '@/core/account/profile';
import { API_Calling_Encryption_Activation, store } from '@/core/data/store';
import type { ScreenProps } from '@/core/navigation';
import { operation } from '@/core/wire/calls';
import type { Reply } from '@/core/wire/replies';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { passes } from '@/widgets/fields/formChecks';
import { numberCheck, phoneNumberIn } from '@/widgets/fields/phoneNumber';
import { styles } from '@/widgets/look/styles';
import { usePlatform } from '@/widgets/platform';
import { Screen } from '@/widgets/Screen';

declare module '@/core/routes' {
  interface RouteParams {
    SearchOnboardingUser: { isFromCreation: boolean; menuEnum: EntityKind };
    CustomerManagement: { isFromCreation: boolean };
  }
}

/** Finds an account to show, or the parent of a new one. */
export function SearchOnboardingUser({ params, open }: ScreenProps<'SearchOnboardingUser'>) {
  const { menuEnum, isFromCreation } = params;
  const { childRoute } = managed[menuEnum];

  function show(reply: Reply, phone: string) {
    const MyAccountAgentInfo = getAgentPersonalInfoResponse(reply);
    if (isFromCreation && childRoute) return open(childRoute, { MyAccountAgentInfo });
    open('EntityInfoView', {
      MyAccountAgentInfo,
      menuEnum: kindOfFound(menuEnum, MyAccountAgentInfo),
      phone,
    });
  }

  return <Search kind={menuEnum} texts="AgentManagementScreenStrings" onFound={show} />;
}

export const CustomerManagement = ({ open }: ScreenProps<'CustomerManagement'>) => (
  <Search
    kind="ManageCustomer"
    texts="CustomerManagementScreenStrings"
    onFound={(reply, phone) =>
      open('CustomerAccountInfo', { CustomerAccountInfo: getCustomerPersonalInfoResponse(reply), phone })
    }
  />
);

/** Asks for somebody else's account by its phone number. Nothing of it is kept on this phone. */
export const findAccount = (kind: AccountKindName, Phone: string): Promise<Reply> =>
  store.dispatch(API_Calling_Encryption_Activation(operation(accountKind(kind).personalInfo, { Phone })));

interface Props {
  kind: AccountKindName;
  texts: 'AgentManagementScreenStrings' | 'CustomerManagementScreenStrings';
  onFound: (reply: Reply, phone: string) => void;
}

function Search({ kind, texts, onFound }: Props) {
  const [phone, setPhone] = useState('');
  const { ask } = usePlatform();

  async function submit() {
    if (!passes([numberCheck(phone, `${texts}.msg_enter_phone_number`)])) return;
    const reply = await ask(() => findAccount(kind, phone));
    if (reply) onFound(reply, phone);
  }

  return (
    <Screen title={managed[kind].title} button="globalStrings.btn_global_submit" onButton={submit}>
      <View style={styles.form}>
        <AppTextField
          title={`${texts}.lbl_phone_number`}
          type="numeric"
          value={phone}
          onChangeText={(text) => setPhone(phoneNumberIn(text))}
          onSubmit={submit}
        />
      </View>
    </Screen>
  );
}
