import { NotificationListJSON } from '@/core/wire/operations';
import { listOf, type Members, textOf } from '@/core/wire/replies';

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
  listOf(reply[Phone])
    .map((_, index): NotificationListItem => {
      const at = (member: string) => listOf(reply[member])[index];
      return {
        AccessLogID: at(AccessLogID), // goes back as it came, be it a text or a number
        Name: textOf(at(Name)),
        Phone: textOf(at(Phone)),
        Amount: textOf(at(Amount)),
        RequestDateTime: textOf(at(date)),
        Reference: textOf(at(Reference)),
        isCloseRequest,
      };
    })
    .sort((one, other) => other.RequestDateTime.localeCompare(one.RequestDateTime));

export const parseGetnotificationlist = listReader(NotificationListJSON.RequestedDateTime, false);
export const parseGetnotificationlistRejected = listReader(NotificationListJSON.RejectedDateTime, true);
