import { FlatList } from 'react-native';

import { RequestRow } from './RequestRow';
import {
  type NotificationListItem,
  parseGetnotificationlist,
  parseGetnotificationlistRejected,
} from './requests';
import { type ScreenProps, useOnOpen } from '@/core/navigation';
import { callPlatform, operation } from '@/core/wire/calls';
import {
  createNotificationJSON,
  GetNotificationCloseRequestJSON,
  RequestMoneyCloseRequestJSON,
} from '@/core/wire/operations';
import { strings } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { useFields } from '@/widgets/fields/useFields';
import { EmptyState } from '@/widgets/lists/EmptyState';
import { styles } from '@/widgets/look/styles';
import { Screen } from '@/widgets/Screen';
import { lookUp, useOperation } from '@/widgets/useOperation';

const lists = [
  ['waiting', createNotificationJSON.MethodNameGet, parseGetnotificationlist],
  ['declined', GetNotificationCloseRequestJSON.MethodNameGet, parseGetnotificationlistRejected],
] as const;

const none: readonly NotificationListItem[] = [];

/** What stands under the bell: the requests that wait for the user's answer, then those that others have declined. */
export function NotificationList({ open }: ScreenProps<'NotificationList'>) {
  const run = useOperation();
  const [{ waiting, declined }, set] = useFields({ waiting: none, declined: none });

  // A list that fails stays as it was, and its alert waits until both have been asked for.
  const load = () =>
    run(async () => {
      for (const [name, method, parse] of lists) {
        const reply = await lookUp(() => callPlatform(operation(method)), { expiry: 'refusal' });
        if (reply) set[name](parse(reply));
      }
      return undefined;
    });
  useOnOpen(load);

  async function close({ AccessLogID }: NotificationListItem) {
    const request = operation(RequestMoneyCloseRequestJSON.MethodNameGet, { AccessLogID });
    if (!(await run(() => callPlatform(request)))) return;
    void load();
    await tell(strings('NotificationScreenStrings.msg_Your_Request_has_been_successfully_closed'), 'success');
  }

  const answer = (itemModel: NotificationListItem) =>
    open('NotificationPayDecline', { itemModel, go_back_key: 'NotificationList' });

  return (
    <Screen title="NotificationScreenStrings.lbl_Notification_header" scroll={false}>
      <FlatList
        data={[...waiting, ...declined]}
        renderItem={({ item, index }) => (
          <RequestRow
            request={item}
            position={index + 1}
            onOpen={() => answer(item)}
            onClose={() => void close(item)}
          />
        )}
        ListEmptyComponent={<EmptyState text="NotificationScreenStrings.lbl_No_Notification" />}
        contentContainerStyle={styles.cardList}
      />
    </Screen>
  );
}
