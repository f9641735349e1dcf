import { Fragment, type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { limitRows, type SubThresholdInfoEntity } from './limits';
import type { ServiceRow } from './services';
import { type OpenForm, SectionFields } from '@/forms/FormFields';
import { InfoRow } from '@/forms/InfoRow';
import { MyAccountStyle } from '@/forms/MyAccountStyle';
import type { Section } from '@/forms/pages';
import { Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { ReminderStyles } from '@/widgets/look/sheets';
import { scaled } from '@/widgets/look/sizes';
import { styles as shared } from '@/widgets/look/styles';
import { type Label, labelText } from '@/widgets/text';

interface Props extends Omit<OpenForm, 'setForm'> {
  sections: readonly Section[];
  limits?: SubThresholdInfoEntity;
  services: readonly ServiceRow[];
}

/** A child wallet as it is stored, or as it is about to be. What it lacks has no card. */
export function ChildCards({ sections, form, lookups, limits, services }: Props) {
  return (
    <View style={shared.cardList}>
      {sections.map((section, index) => (
        <Card key={index} title={{ text: section.name }}>
          <SectionFields section={{ ...section, name: '' }} form={form} lookups={lookups} />
        </Card>
      ))}
      {limits && (
        <Card title="ChildWalletStrings.lbl_ChildWalletStrings_threshold">
          {limitRows(limits).map(({ fieldName, fieldValue }) => (
            <InfoRow key={fieldName} label={{ text: fieldName }} value={fieldValue} />
          ))}
        </Card>
      )}
      {services.length > 0 && (
        <Card title="ChildWalletStrings.lbl_ChildWalletStrings_services">
          {services.map(({ title, merchants }) => (
            <Fragment key={title}>
              <Text style={[MyAccountStyle.textLabelGray, styles.service]}>{title}</Text>
              {merchants.map((merchant) => (
                <Text key={merchant} style={styles.merchant}>
                  {merchant}
                </Text>
              ))}
            </Fragment>
          ))}
        </Card>
      )}
    </View>
  );
}

function Card({ title, children }: { title: Label; children: ReactNode }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.card}>
      <Pressable
        role="button"
        aria-label={labelText(title)}
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={styles.header}
      >
        <Text style={[ReminderStyles.ScheduleTitle, styles.title]}>{labelText(title)}</Text>
        <Icon name="ic_keyboard_arrow_down_24px" size={24} style={[styles.arrow, isOpen && styles.turned]} />
      </Pressable>
      {isOpen && <View style={styles.rows}>{children}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderRadius: 4,
    overflow: 'hidden',
    borderColor: AppColors.light_gray_color,
    backgroundColor: AppColors.white_color,
  },
  header: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    outlineOffset: -2,
    backgroundColor: AppColors.Light_White1,
  },
  title: { flex: 1 },
  arrow: { color: AppColors.primary_color },
  turned: { transform: [{ rotate: '180deg' }] },
  rows: { paddingHorizontal: 12, paddingVertical: 4 },
  service: { paddingVertical: 8 },
  merchant: { marginLeft: 16, paddingBottom: 8, fontSize: scaled(14), color: AppColors.textbox_color },
});
