import type { Concealed } from '@/core/handOver';
import type { Members } from '@/core/wire/replies';

/** A payment that is to repeat itself. Once it is scheduled, `Scheduler` resets to `SchedulerList` for every opener. */
export interface SchedulerHandOffParams {
  /** The request that the platform will replay. It holds the MPIN. */
  JsonForTransactionData: Members;
  service: string;
  operatorName?: string;
  mobileNumber: string;
}

declare module '@/core/routes' {
  interface RouteParams {
    Scheduler: { payment: Concealed<SchedulerHandOffParams> };
  }
}
