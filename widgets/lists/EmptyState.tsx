import { Image, Text, View } from 'react-native';

import picture from '@/Component/Resources/Images/ReminderBG.png';
import { Icon } from '@/widgets/look/icons';
import { ReminderStyles as styles } from '@/widgets/look/sheets';
import { type Label, labelText } from '@/widgets/text';

/** What stands in place of a list that has nothing to show. */
export const EmptyState = ({ text }: { text: Label }) => (
  <View style={styles.ReminderSetTop}>
    <View style={styles.ReminderSetBG}>
      <Image source={picture} resizeMode="contain" style={styles.ReminderSetBG} />
      <Icon name="ic_notifications_24px" size={60} style={styles.NotificationIcon} />
    </View>
    <Text style={styles.Noreminder}>{labelText(text)}</Text>
  </View>
);
