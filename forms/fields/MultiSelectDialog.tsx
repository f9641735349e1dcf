import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { Button } from '@/widgets/Button';
import { Dialog } from '@/widgets/dialogs/Dialog';
import type { Option } from '@/widgets/fields/OptionSheet';
import { Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';

interface Props {
  title: string;
  items: readonly Option[];
  selectedItem: readonly Option[];
  onPressConfirmPress: (selected: readonly Option[]) => void;
  onPressCancelPress: () => void;
}

/** A list in which any number of options can be ticked. Its owner shows it by drawing it. */
export function MultiSelectDialog({
  title,
  items,
  selectedItem,
  onPressConfirmPress,
  onPressCancelPress,
}: Props) {
  const [selected, setSelected] = useState(selectedItem);
  return (
    <Dialog label={title} onClose={onPressCancelPress}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {items.map((item) => {
        const others = selected.filter(({ id }) => id !== item.id);
        const isTicked = others.length < selected.length;
        return (
          <Pressable
            key={item.id}
            role="checkbox"
            aria-checked={isTicked}
            onPress={() => setSelected(isTicked ? others : [...selected, item])}
            style={styles.row}
          >
            <Icon
              name={isTicked ? 'ic_radio_button_checked_24px' : 'ic_radio_button_unchecked_24px'}
              size={22}
              style={isTicked ? styles.ticked : styles.unticked}
            />
            <Text style={styles.label}>{item.label}</Text>
          </Pressable>
        );
      })}
      <Button
        label="globalStrings.btn_global_confirm"
        onPress={() => onPressConfirmPress(selected)}
        style={styles.button}
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 8, fontSize: scaled(15), fontWeight: 'bold', color: AppColors.primary_color },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  ticked: { color: AppColors.text_tint_color },
  unticked: { color: AppColors.gray_color },
  label: { flex: 1, fontSize: scaled(14), color: AppColors.dark_gray_color },
  button: { marginTop: 16 },
});
