import { RequestCard } from './RequestCard';
import { occurrences } from './schedule';
import { getRequest, parseGetReminderList, type ReminderListModel, removeRequest } from './storedRequests';
import { ActionList, type ListKind } from '@/Component/Controller/Savings/ActionList';
import { REQUEST_TYPE_AUTOPAY, System } from '@/core/config';
import { formatAmountWithSpaces } from '@/core/values/amounts';
import { strings } from '@/strings';

/** The payments that repeat themselves. They are made from a receipt, and can only be deleted. */
export const SchedulerList = () => <ActionList kind={payments} />;

const payments: ListKind<ReminderListModel> = {
  title: 'Schedule.lbl_schedule_Heading',
  empty: 'Schedule.lbl_no_schedule',
  request: getRequest(REQUEST_TYPE_AUTOPAY),
  read: parseGetReminderList,
  draw({ Title, ScheduleType, TransactionData: payment }, index) {
    const occurrence = occurrences.get(ScheduleType);
    return (
      <RequestCard
        index={index}
        title={Title}
        details={[payment && summaryOf(payment)]}
        points={[
          payment && `${formatAmountWithSpaces(payment.Amount)} ${System.currencyCode3Char}`,
          occurrence && strings(occurrence),
        ]}
      />
    );
  },
  deletion: (record) => removeRequest(REQUEST_TYPE_AUTOPAY, record),
  refusal: 'text',
  outlastsSession: 'load',
};

type Payment = NonNullable<ReminderListModel['TransactionData']>;

/** The sale of a PIN may have no reference. */
const summaryOf = ({ TxReference, MethodName, ServiceName, OperatorName }: Payment) =>
  [TxReference, ...(ServiceName === undefined ? [MethodName] : [ServiceName, OperatorName])]
    .filter(Boolean)
    .join('- ');
