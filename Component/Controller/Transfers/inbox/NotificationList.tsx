import { FlatList } from 'react-native';

import { RequestRow } from './RequestRow';
import {
  type NotificationListItem,
  parseGetnotificationlist,
  parseGetnotificationlistRejected,
} from './requests';
import type { ScreenProps } from '@/core/navigation';
import { callPlatform, operation } from '@/core/wire/calls';
import {
  createNotificationJSON,
  GetNotificationCloseRequestJSON,
  RequestMoneyCloseRequestJSON,
} from '@/core/wire/operations';
import { retryOf } from '@/forms/lookups/useLookup';
import { FetchedState } from '@/widgets/lists/EmptyState';
import { styles } from '@/widgets/look/styles';
import { usePlatform } from '@/widgets/platform';
import { Screen } from '@/widgets/Screen';
import { useFetched } from '@/widgets/useFetched';

const waitingRequests = () => callPlatform(operation(createNotificationJSON.MethodNameGet));
const declinedRequests = () => callPlatform(operation(GetNotificationCloseRequestJSON.MethodNameGet));

/** What stands under the bell: the requests that wait for the user's answer, then those that others have declined. */
export function NotificationList({ open }: ScreenProps<'NotificationList'>) {
  const { change } = usePlatform();
  const lists = [
    useFetched(waitingRequests, parseGetnotificationlist, { expiry: 'refusal' }),
    useFetched(declinedRequests, parseGetnotificationlistRejected, { expiry: 'refusal' }),
  ];
  const requests = lists.flatMap(({ result = [] }) => result);

  async function close({ AccessLogID }: NotificationListItem) {
    const request = operation(RequestMoneyCloseRequestJSON.MethodNameGet, { AccessLogID });
    await change(() => callPlatform(request), {
      success: 'NotificationScreenStrings.msg_Your_Request_has_been_successfully_closed',
    });
  }

  const answer = (itemModel: NotificationListItem) =>
    open('NotificationPayDecline', { itemModel, go_back_key: 'NotificationList' });

  return (
    <Screen title="NotificationScreenStrings.lbl_Notification_header" scroll={false}>
      <FlatList
        data={requests}
        renderItem={({ item, index }) => (
          <RequestRow
            request={item}
            position={index + 1}
            onOpen={() => answer(item)}
            onClose={() => void close(item)}
          />
        )}
        ListFooterComponent={
          <FetchedState
            rows={lists.every(({ result }) => result) ? requests : undefined}
            text="NotificationScreenStrings.lbl_No_Notification"
            onRetry={retryOf(...lists)}
          />
        }
        contentContainerStyle={styles.cardList}
      />
    </Screen>
  );
}
