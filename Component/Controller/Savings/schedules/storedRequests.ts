import type { REQUEST_TYPE_ALARM_REMINDER, REQUEST_TYPE_AUTOPAY } from '@/core/config';
import { type Words, words } from '@/core/values/words';
import { operation } from '@/core/wire/calls';
import { createReminderJSON as wire } from '@/core/wire/operations';
import { isObject, listOf, type Members, parseJson, textOf, textsOf } from '@/core/wire/replies';

/* Reminders and scheduled payments are records that the platform keeps and runs. The phone schedules nothing. */

type RequestType = typeof REQUEST_TYPE_ALARM_REMINDER | typeof REQUEST_TYPE_AUTOPAY;

const request = (method: string) => (type: RequestType, record?: Members) =>
  operation(method, { [wire.REQUESTTYPE]: type, [wire.REQUESTDATA]: record });

export const addRequest = request(wire.MethodName);
export const getRequest = request(wire.MethodNameGet);
export const updateRequest = request(wire.MethodNameUpdate);
export const removeRequest = (type: RequestType, { Id }: ReminderListModel) =>
  request(wire.MethodNameDelete)(type, { [wire.ID]: Id });

/** A record holds a list as an object, with the places for names. */
export const writePositions = (codes: readonly string[]): Members => Object.fromEntries(codes.entries());
const readPositions = (stored: unknown): string[] =>
  (isObject(stored) ? Object.values(stored) : listOf(stored)).map(textOf);

const texts = 'Title Description ScheduleType StartDate EndDate Time Email';

export type ReminderListModel = Record<Words<typeof texts>, string> & {
  /** It goes back as it came, as a text or as a number. */
  Id: unknown;
  NotificationType: string[];
  ScheduleData: string[];
  TransactionData?: ReturnType<typeof paymentOf>;
};

/** The records in a reply. One that is no JSON object is skipped. */
export const parseGetReminderList = (reply: Members): ReminderListModel[] =>
  listOf(reply[wire.RESPONSEDATA])
    .map((stored) => parseJson(textOf(stored)))
    .filter(isObject)
    .map((record) => {
      const payment = record[wire.TRANSACTIONDATA];
      return {
        ...textsOf(record, words(texts)),
        Id: record[wire.ID],
        NotificationType: readPositions(record[wire.NOTIFICATIONTYPE]),
        ScheduleData: readPositions(record[wire.SCHEDULEDATA]),
        TransactionData: isObject(payment) ? paymentOf(payment) : undefined,
      };
    });

/** Only what the list shows is kept: the rest holds the MPIN and the activation code. */
const paymentOf = (payment: Members) => ({
  ...textsOf(payment, words('Amount TxReference MethodName OperatorName')),
  ServiceName: 'ServiceName' in payment ? textOf(payment.ServiceName) : undefined,
});
