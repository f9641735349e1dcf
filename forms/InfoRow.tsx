import { Text, View } from 'react-native';

import { MyAccountStyle as styles } from './MyAccountStyle';
import { strings } from '@/strings';
import { GroupTitle } from '@/widgets/GroupTitle';
import { type Label, labelText } from '@/widgets/text';

interface Props {
  label: Label;
  value: string;
  /** What stands for an empty value. */
  empty?: string;
  /** It tells more of the row above it. */
  isDetail?: boolean;
}

/** A value that is only read, under its label. */
export const InfoRow = ({ label, value, empty = strings('globalStrings.lbl_na'), isDetail }: Props) => (
  <View accessible style={[styles.ProfileList, isDetail && styles.OtherMenuList]}>
    <Text style={styles.textLabel}>{labelText(label)}</Text>
    <Text style={styles.textLabelGray}>{value.trim() || empty}</Text>
  </View>
);

/** The title of such rows, over its line. */
export const Heading = ({ title }: { title: Label }) => (
  <GroupTitle title={title} style={styles.textLabelHead} />
);
