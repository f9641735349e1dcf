import { useState } from 'react';
import { FlatList, Modal, Pressable, StyleSheet, Text, View } from 'react-native';

import { strings } from '../strings';
import { useCoveredBackKey } from './Dialog';
import { FieldFrame, fieldInput } from './FieldFrame';
import { Icon } from './icons';
import { AppColors } from './palette';
import { scaled } from './sizes';
import { type Label, textOf } from './text';

interface Option {
  id: string;
  label: string;
}

interface Props {
  title: Label;
  options: readonly Option[];
  /** The `id` of the chosen option; the empty text while there is none. */
  value: string;
  onChange: (id: string) => void;
}

/** A field that one fills from a list. */
export function Select({ title, options, value, onChange }: Props) {
  const [isOpen, setOpen] = useState(false);
  const chosen = options.find(({ id }) => id === value)?.label ?? '';
  return (
    <FieldFrame
      title={title}
      isFilled={chosen !== ''}
      isFocused={isOpen}
      right={{ icon: 'ic_keyboard_arrow_down_24px' }}
    >
      <Pressable
        role="combobox"
        aria-label={textOf(title)}
        aria-expanded={isOpen}
        aria-valuetext={chosen}
        onPress={() => setOpen(true)}
        style={styles.field}
      >
        <Text numberOfLines={1} style={fieldInput}>
          {chosen}
        </Text>
      </Pressable>
      {isOpen && (
        <OptionList
          title={title}
          options={options}
          value={value}
          onClose={(id) => {
            setOpen(false);
            if (id !== undefined && id !== value) onChange(id);
          }}
        />
      )}
    </FieldFrame>
  );
}

interface ListProps extends Omit<Props, 'onChange'> {
  onClose: (id?: string) => void;
}

function OptionList({ title, options, value, onClose }: ListProps) {
  const close = () => onClose();
  useCoveredBackKey(close);
  return (
    <Modal transparent animationType="fade" onRequestClose={close}>
      <View style={styles.page}>
        <View role="dialog" aria-modal aria-label={textOf(title)} style={styles.sheet}>
          <Text role="heading" style={styles.title}>
            {textOf(title)}
          </Text>
          <FlatList
            data={options}
            keyExtractor={({ id }) => id}
            renderItem={({ item: { id, label } }) => (
              <Pressable
                role="radio"
                aria-checked={id === value}
                onPress={() => onClose(id)}
                style={styles.option}
              >
                <Text style={styles.label}>{label}</Text>
                {id === value && <Icon name="ic_check_24px" size={22} style={styles.tick} />}
              </Pressable>
            )}
          />
        </View>
        {/* Comes last, so that the focus goes to the options. */}
        <Pressable
          role="button"
          aria-label={strings('globalStrings.lbl_global_Cancel')}
          onPress={close}
          style={styles.outside}
        />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  field: StyleSheet.absoluteFill,
  page: { flex: 1, flexDirection: 'column-reverse', backgroundColor: 'rgba(35, 35, 35, 0.35)' },
  outside: { flex: 1 },
  sheet: {
    maxHeight: '75%',
    paddingTop: 16,
    paddingBottom: 24,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: AppColors.white_color,
  },
  title: {
    marginHorizontal: 20,
    marginBottom: 8,
    fontSize: scaled(15),
    fontWeight: 'bold',
    color: AppColors.primary_color,
  },
  option: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 20,
    paddingVertical: 8,
  },
  label: { flex: 1, fontSize: scaled(15), color: AppColors.dark_gray_color },
  tick: { color: AppColors.success_color },
});
