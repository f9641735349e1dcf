import { Image, Pressable, StyleSheet, Text, View } from 'react-native';

import type { NotificationListItem } from './requests';
import closeMark from '@/Component/Resources/Images/CloseButton.png';
import { DDMMYYYYSLASH } from '@/core/config';
import { rewriteDate } from '@/core/values/dates';
import { strings } from '@/strings';
import { AppColors } from '@/widgets/look/palette';
import { ReminderStyles } from '@/widgets/look/sheets';
import { scaled } from '@/widgets/look/sizes';
import { GuardedPressable } from '@/widgets/withPreventDoubleClick';

interface Props {
  request: NotificationListItem;
  position: number;
  onOpen: () => void;
  onClose: () => void;
}

/** A request in the inbox. One that waits can be opened, and one that was declined can be put away. */
export function RequestRow({ request, position, onOpen, onClose }: Props) {
  const { Name, Phone, Amount, RequestDateTime, isCloseRequest } = request;
  const content = (
    <>
      <Text allowFontScaling={false} style={[ReminderStyles.ScheduleDigit, NotificationStyle.position]}>
        {position}
      </Text>
      <View style={NotificationStyle.lines}>
        <Text style={NotificationStyle.line}>{Name}</Text>
        <Text style={NotificationStyle.line}>{Phone}</Text>
        <Text style={NotificationStyle.line}>{Amount}</Text>
      </View>
      <Text style={NotificationStyle.date}>
        {rewriteDate(RequestDateTime, DDMMYYYYSLASH) ?? RequestDateTime}
      </Text>
    </>
  );
  if (!isCloseRequest) {
    return (
      <Pressable role="button" onPress={onOpen} style={NotificationStyle.row}>
        {content}
      </Pressable>
    );
  }
  return (
    <View style={[NotificationStyle.row, NotificationStyle.closedRow]}>
      {content}
      <GuardedPressable
        role="button"
        aria-label={`${strings('globalStrings.lbl_global_close')} ${position}`}
        onPress={onClose}
        style={NotificationStyle.close}
      >
        <Image source={closeMark} style={NotificationStyle.closeMark} />
      </GuardedPressable>
    </View>
  );
}

const NotificationStyle = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: AppColors.light_primary_color,
    backgroundColor: AppColors.white_color,
  },
  closedRow: { borderColor: AppColors.Light_gray, backgroundColor: AppColors.Light_gray },
  position: { fontSize: 11 },
  lines: { flex: 1, gap: 2 },
  line: { fontSize: scaled(14), fontWeight: 'bold', color: AppColors.primary_color },
  date: { alignSelf: 'flex-end', maxWidth: '35%', fontSize: scaled(11), color: AppColors.text_gray_color },
  close: { position: 'absolute', top: 0, right: 0, padding: 12 },
  closeMark: { width: 20, height: 20 },
});
