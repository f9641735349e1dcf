import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { PICKER } from './PickField';
import { Layer } from '@/device/window/layer';
import { strings, type TextKey } from '@/strings';
import { useCoveredBackKey } from '@/widgets/dialogs/Dialog';
import { TapShield, useTapShield } from '@/widgets/dialogs/tapShield';
import { Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { Spinner } from '@/widgets/Spinner';
import { type Label, labelText } from '@/widgets/text';

export interface Option {
  id: string;
  label: string;
}

/** Options whose labels are the app's own texts. */
export const optionsOf = (texts: Iterable<readonly [id: string, label: TextKey]>): Option[] =>
  Array.from(texts, ([id, label]) => ({ id, label: strings(label) }));

interface Props {
  title: Label;
  options: readonly Option[];
  /** The `id` of the option that is in force, where there can be one. */
  value?: string;
  isLoading?: boolean;
  /** Called with the `id` of the chosen option, or with nothing when the user leaves the list. */
  onClose: (id?: string) => void;
}

/** A list to choose from, at the lower edge of the screen. Its owner shows it by drawing it. */
export function OptionSheet({ title, options, value, isLoading, onClose }: Props) {
  const close = () => onClose();
  useCoveredBackKey(close);
  useTapShield();
  return (
    <Layer id={PICKER} aria-label={labelText(title)} transparent animationType="fade" onRequestClose={close}>
      <View style={styles.page}>
        <SafeAreaView edges={['bottom']} style={styles.sheet}>
          {/* It takes the focus before any option can, so that a stray Enter picks nothing. */}
          <View tabIndex={0} style={styles.head}>
            <Text role="heading" style={styles.title}>
              {labelText(title)}
            </Text>
          </View>
          {isLoading && <Spinner />}
          <FlatList
            data={options}
            keyExtractor={({ id }) => id}
            ListEmptyComponent={
              isLoading ? undefined : <Text style={styles.none}>{strings('globalStrings.lbl_na')}</Text>
            }
            renderItem={({ item: { id, label } }) => (
              <Pressable
                role={value === undefined ? 'button' : 'radio'}
                aria-checked={value === undefined ? undefined : id === value}
                onPress={() => onClose(id)}
                style={styles.option}
              >
                <Text style={styles.label}>{label}</Text>
                {id === value && <Icon name="ic_check_24px" size={22} style={styles.tick} />}
              </Pressable>
            )}
          />
        </SafeAreaView>
        {/* It comes last, so that the focus goes to the sheet. */}
        <Pressable
          role="button"
          aria-label={strings('globalStrings.lbl_global_Cancel')}
          onPress={close}
          style={styles.outside}
        />
      </View>
      <TapShield />
    </Layer>
  );
}

const styles = StyleSheet.create({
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
  head: { marginHorizontal: 20, marginBottom: 8, outlineStyle: 'solid', outlineWidth: 0 },
  title: { fontSize: scaled(15), fontWeight: 'bold', color: AppColors.primary_color },
  option: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 20,
    paddingVertical: 8,
  },
  label: { flex: 1, fontSize: scaled(15), color: AppColors.dark_gray_color },
  none: { marginHorizontal: 20, marginVertical: 14, fontSize: scaled(15), color: AppColors.text_gray_color },
  tick: { color: AppColors.success_color },
});
