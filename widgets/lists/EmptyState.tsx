import { Image, StyleSheet, Text, View } from 'react-native';

import picture from '@/Component/Resources/Images/ReminderBG.png';
import { strings } from '@/strings';
import { Button } from '@/widgets/Button';
import { Icon } from '@/widgets/look/icons';
import { ReminderStyles as styles } from '@/widgets/look/sheets';
import { Spinner } from '@/widgets/Spinner';
import { type Label, labelText } from '@/widgets/text';

interface Props {
  text: Label;
  /** Given while the list has failed to load: it says so, and offers to load it again. */
  onRetry?: () => void;
}

/** What stands in place of a list that has nothing to show. */
export const EmptyState = ({ text, onRetry }: Props) => (
  <View style={styles.ReminderSetTop}>
    <View style={styles.ReminderSetBG}>
      <Image source={picture} resizeMode="contain" style={styles.ReminderSetBG} />
      <Icon name="ic_notifications_24px" size={60} style={styles.NotificationIcon} />
    </View>
    {onRetry ? <Failure onRetry={onRetry} /> : <Text style={styles.Noreminder}>{labelText(text)}</Text>}
  </View>
);

const Failure = ({ onRetry }: { onRetry: () => void }) => (
  <>
    <Text style={styles.Noreminder}>{strings('globalStrings.msg_not_loaded')}</Text>
    <Button label="globalStrings.btn_try_again" onPress={onRetry} style={looks.button} />
  </>
);

/** What stands in place of anything else that is on its way, or has failed to load. */
export const AwaitedState = ({ onRetry }: Pick<Props, 'onRetry'>) =>
  onRetry ? (
    <View style={looks.awaited}>
      <Failure onRetry={onRetry} />
    </View>
  ) : (
    <Spinner />
  );

interface FetchedProps extends Props {
  /** Nothing while they aren't known. */
  rows: readonly unknown[] | undefined;
}

/** The same where the rows are fetched. Whoever has left the waiting page sees that they are still on their way. */
export function FetchedState({ rows, ...state }: FetchedProps) {
  if (state.onRetry || rows?.length === 0) return <EmptyState {...state} />;
  return rows ? undefined : <AwaitedState />;
}

const looks = StyleSheet.create({
  button: { marginTop: 20 },
  awaited: { alignItems: 'center', marginVertical: 40 },
});
