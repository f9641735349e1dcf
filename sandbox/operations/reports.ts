import { must, object, operation, optional, rowOf, text } from '../operation.ts';
import type { Person } from '../world/people.ts';

/** By `ReportCode`. */
const reports: Readonly<Record<string, (me: Person) => object>> = {
  '11': (me) => ({ TotalCommission: me.commission }),
};

export const signedIn = {
  GetReport: operation(
    { function: optional(text), ReportCode: text, Condition: object },
    ({ ReportCode }, { me }) => {
      const report = rowOf(reports, ReportCode);
      must(report, 'noReport');
      return { ...report(me) };
    },
  ),
};
