import { NotificationListJSON } from '@/core/wire/operations';
import { entriesOf, type Members, textOf } from '@/core/wire/replies';

/** A request for money: one that waits for the user's answer, or one of the user's own that was declined. */
export interface NotificationListItem {
  AccessLogID: unknown;
  Name: string;
  Phone: string;
  Amount: string;
  RequestDateTime: string;
  Reference: string;
  isCloseRequest: boolean;
}

const { AccessLogID, Name, Phone, Amount, Reference } = NotificationListJSON;

/** The platform sends a list for each member. Its dates begin with the year, so the newest request comes first. */
const listReader = (date: string, isCloseRequest: boolean) => (reply: Members) =>
  (entriesOf(reply, Phone) ?? [])
    .map((entry): NotificationListItem => ({
      AccessLogID: entry[AccessLogID], // goes back as it came, be it a text or a number
      Name: textOf(entry[Name]),
      Phone: textOf(entry[Phone]),
      Amount: textOf(entry[Amount]),
      RequestDateTime: textOf(entry[date]),
      Reference: textOf(entry[Reference]),
      isCloseRequest,
    }))
    .sort((one, other) => other.RequestDateTime.localeCompare(one.RequestDateTime));

export const parseGetnotificationlist = listReader(NotificationListJSON.RequestedDateTime, false);
export const parseGetnotificationlistRejected = listReader(NotificationListJSON.RejectedDateTime, true);
