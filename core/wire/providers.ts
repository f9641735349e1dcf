import { callProvider, type ProviderCall } from './calls';
import type { Members, Reply } from './replies';
import { LoginID, LoginPassword } from '@/core/config';
import { getRequestUniqueID } from '@/core/phone';

interface Account {
  LoginID: string;
  LoginPassword: string;
}

interface AccountCall extends ProviderCall {
  /** For a provider that gave the app an account of its own. */
  account?: Account;
  /** Members that this provider expects between the login and the request's number. */
  beforeNumber?: Members;
  isNumbered?: boolean;
}

/** Calls an outside provider in the app's name: its login and a number for the request go before the data. */
export const askProvider = ({
  account = { LoginID, LoginPassword },
  beforeNumber,
  isNumbered = true,
  data,
  ...call
}: AccountCall): Promise<Reply> =>
  callProvider({
    ...call,
    data: {
      // What the build lacks is left out.
      LoginID: account.LoginID || undefined,
      LoginPassword: account.LoginPassword || undefined,
      ...beforeNumber,
      OperatorRequestID: isNumbered ? getRequestUniqueID() : undefined,
      ...data,
    },
  });
