import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import {
  linesOf,
  type Offer,
  type Services,
  toggled,
  toggleLine,
} from '@/Component/Controller/ChildWallet/services';
import { including } from '@/forms/fields/lookedUp';
import { Heading } from '@/forms/InfoRow';
import { strings } from '@/strings';
import { Button, ButtonRow } from '@/widgets/Button';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { passes } from '@/widgets/fields/formChecks';
import { type Option, optionsOf } from '@/widgets/fields/OptionSheet';
import { RadioGroup } from '@/widgets/fields/RadioGroup';
import { TickRow } from '@/widgets/fields/TickRow';
import { AwaitedState, EmptyState } from '@/widgets/lists/EmptyState';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { styles as shared } from '@/widgets/look/styles';
import { Spinner } from '@/widgets/Spinner';

interface Props {
  offer: Offer;
  categories: { result?: readonly Option[]; isLoading: boolean; hasFailed: boolean; retry: () => void };
  services: Services;
  onChange: (services: Services) => void;
  /** The merchant number that has been typed or scanned, and not yet added. */
  number: string;
  /** The last one that was scanned, which may be long. */
  scanned: string;
  onNumber: (number: string) => void;
  onScan: () => void;
}

const MAX_LENGTH_MERCHANT = 10;
const enterNumber = 'globalStrings.btn_global_Enter_Merchant_Number';

const choices = [
  ['All', 'ChildWalletStrings.lbl_all'],
  ['Retail', 'ChildWalletStrings.lbl_retail'],
  ['Custom', 'ChildWalletStrings.lbl_custom'],
] as const;

export function ServicesStep(props: Props) {
  const { offer, services, onChange } = props;
  if (offer.length === 0) return <EmptyState text="ChildWalletStrings.lbl_noservices" />;
  return (
    <View style={shared.containerWidth}>
      <Heading title="ChildWalletStrings.lbl_ChildWalletStrings_services" />
      {linesOf(offer).map(({ title, paysMerchants }) => {
        const isTicked = services.ticked.includes(title);
        const isOpen = isTicked && paysMerchants;
        return (
          <View key={title} style={[styles.line, isOpen && styles.openLine]}>
            <TickRow
              label={{ text: title }}
              isTicked={isTicked}
              isBold={isOpen}
              onChange={() => onChange(toggleLine(services, title, offer))}
            />
            {isOpen && <Merchants {...props} />}
          </View>
        );
      })}
    </View>
  );
}

function Merchants(props: Props) {
  const { services, onChange } = props;
  return (
    <>
      <RadioGroup
        options={optionsOf(choices)}
        value={services.choice}
        onChange={(choice) => onChange({ ...services, choice: choice as Services['choice'] })}
      />
      {services.choice === 'Retail' && (
        <View style={styles.categories}>
          <Categories {...props} />
        </View>
      )}
      {services.choice === 'Custom' && <Numbers {...props} />}
    </>
  );
}

function Categories({ categories, services, onChange }: Props) {
  // A stored category that the list lacks stays allowed, so the parent has to see it.
  const [stored] = useState(services.Retail);
  if (categories.isLoading) return <Spinner />;
  const options = stored.reduce((all, id) => including(id, all), categories.result ?? []);
  return (
    <>
      {options.map(({ id, label }) => (
        <TickRow
          key={id}
          label={{ text: label }}
          isTicked={services.Retail.includes(id)}
          onChange={() => onChange({ ...services, Retail: toggled(services.Retail, id) })}
        />
      ))}
      {categories.hasFailed && <AwaitedState onRetry={categories.retry} />}
    </>
  );
}

function Numbers({ services, onChange, number, scanned, onNumber, onScan }: Props) {
  const toggle = (merchant: string) => onChange({ ...services, Custom: toggled(services.Custom, merchant) });

  function add() {
    const merchant = number.trim();
    const isTooLong = merchant.length > MAX_LENGTH_MERCHANT && number !== scanned;
    if (!passes([[isTooLong, enterNumber]])) return;
    const isNew = passes([
      [merchant === '', enterNumber],
      [services.Custom.includes(merchant), 'ChildWalletStrings.lbl_ChildWalletStrings_merchantnumbersame'],
    ]);
    if (isNew) toggle(merchant);
    onNumber('');
  }

  const remove = strings('globalStrings.btn_global_Remove');
  return (
    <>
      <AppTextField
        title="globalStrings.btn_global_Merchant_Number"
        value={number}
        onChangeText={onNumber}
        onSubmit={add}
      />
      <ButtonRow style={styles.buttons}>
        <Button label="globalStrings.btn_global_Scane_QR" onPress={onScan} isSecondary />
        <Button label="globalStrings.btn_global_ADD" onPress={add} />
      </ButtonRow>
      {services.Custom.map((merchant) => (
        <View key={merchant} style={styles.merchant}>
          <Text style={styles.number}>{merchant}</Text>
          <Pressable
            role="button"
            aria-label={`${remove} ${merchant}`}
            onPress={() => toggle(merchant)}
            style={styles.remove}
          >
            <Text style={styles.removeText}>{remove}</Text>
          </Pressable>
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  line: { paddingHorizontal: 10, borderBottomWidth: 1, borderColor: AppColors.Light_gray },
  openLine: { backgroundColor: AppColors.light_primary_color },
  categories: { marginLeft: 28 },
  buttons: { marginTop: 12, marginBottom: 12 },
  merchant: { flexDirection: 'row', alignItems: 'center' },
  number: { flex: 1, fontSize: scaled(14), fontWeight: 'bold', color: AppColors.dark_gray_color },
  remove: { minHeight: 44, justifyContent: 'center', paddingLeft: 12 },
  removeText: { fontSize: scaled(13), color: AppColors.error_color },
});
