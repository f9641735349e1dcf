import { View } from 'react-native';

import { limitFields, type SubThresholdInfoEntity } from '@/Component/Controller/ChildWallet/limits';
import { CurrentUserPhone } from '@/core/account/session';
import { PHONE_KEY } from '@/core/wire/vocabulary';
import { type FieldExtras, FormFields, type OpenForm } from '@/forms/FormFields';
import { Heading } from '@/forms/InfoRow';
import { AmountField } from '@/forms/transaction/fields';
import { inCurrency } from '@/forms/transaction/rows';
import { TickRow } from '@/widgets/fields/TickRow';
import { styles } from '@/widgets/look/styles';

interface PersonalProps extends Required<OpenForm>, Pick<FieldExtras, 'locked'> {
  usesParentPhone: boolean;
  /** Without it the parent's phone is not on offer. */
  onParentPhone?: (isUsed: boolean) => void;
}

export function PersonalStep({ usesParentPhone, onParentPhone, ...open }: PersonalProps) {
  const parentPhone = onParentPhone && (
    <TickRow
      label="ChildWalletStrings.lbl_ChildWalletStrings_useparentphone"
      isTicked={usesParentPhone}
      onChange={(isUsed) => {
        onParentPhone(isUsed);
        open.setForm((form) => form.with({ [PHONE_KEY]: isUsed ? CurrentUserPhone : '' }));
      }}
    />
  );
  return (
    <View style={styles.containerWidth}>
      <FormFields {...open} aboveField={{ [PHONE_KEY]: parentPhone }} />
    </View>
  );
}

interface LimitsProps {
  limits: SubThresholdInfoEntity;
  onChange: (limits: SubThresholdInfoEntity) => void;
}

export const LimitsStep = ({ limits, onChange }: LimitsProps) => (
  <View style={styles.containerWidth}>
    <Heading title="ChildWalletStrings.lbl_ChildWalletStrings_threshold" />
    {limitFields.map(({ name, title }) => (
      <AmountField
        key={name}
        title={inCurrency(title)}
        value={limits[name]}
        onChangeText={(limit) => onChange({ ...limits, [name]: limit })}
      />
    ))}
  </View>
);
