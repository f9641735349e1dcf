import { askForFields, type ChildPersonalInfo, getChildWalletResponse, merchantCategories } from './children';
import { readLimits, type SubThresholdInfoEntity } from './limits';
import { accountKind } from '@/core/account/accountKinds';
import { AccessTypeEnum } from '@/core/enums';
import { callPlatform, operation } from '@/core/wire/calls';
import { GetSubChildPersonalInfo } from '@/core/wire/operations';
import { isAccepted, type Reply } from '@/core/wire/replies';
import { PHONE_KEY } from '@/core/wire/vocabulary';
import { storedForm } from '@/forms/accounts/drafts';
import { useShownPlace } from '@/forms/fields/lookedUp';
import type { Form } from '@/forms/Form';
import { idProofTypes } from '@/forms/lookups/lookups';
import { type Lookups, retryOf, useLookup, useLookups } from '@/forms/lookups/useLookup';
import { useFetched } from '@/widgets/useFetched';

/** A child wallet as the platform has it. */
export interface StoredChild {
  /** The list's, by which requests name the wallet. The form has a number of its own, which can be typed over. */
  phone: string;
  record: ChildPersonalInfo;
  form: Form;
  limits?: SubThresholdInfoEntity;
  lookups: Lookups;
}

/** Fetches a child, its fields and the names behind its IDs. No child until all of them have come or failed. */
export function useStoredChild(phone: string): { child?: StoredChild; onRetry?: () => void } {
  const fetched = useFetched(
    () => askForChild(phone),
    (reply) => readChild(reply, phone),
    { refusal: 'leave', once: true },
  );
  const child = fetched.result;
  const lookups = useLookups({ failure: 'silent', userTypeID: AccessTypeEnum.merchant });
  const names = [
    useLookup(lookups, merchantCategories),
    useLookup(lookups, idProofTypes),
    useShownPlace(lookups, child?.form.values.general ?? {}),
  ];
  const isWhole = child && !names.some(({ isLoading }) => isLoading);
  return { child: isWhole ? { ...child, phone, lookups } : undefined, onRetry: retryOf(fetched) };
}

/** The record and the field list as one reply, or the first refusal. */
async function askForChild(Phone: string): Promise<Reply> {
  const [record, fields] = await Promise.all([
    callPlatform(operation(GetSubChildPersonalInfo.MethodName, { Phone })),
    askForFields(),
  ]);
  return [record, fields].find((reply) => !isAccepted(reply)) ?? { ...fields, ...record };
}

function readChild(reply: Reply, phone: string) {
  const record = getChildWalletResponse(reply);
  // The record of a child without a phone lacks the number that it was given.
  const fallback = { [PHONE_KEY]: phone };
  const lists = { generalInfo: reply.GeneralProfileFieldList, dkycInfo: reply.ProfileFieldList };
  return {
    record,
    form: storedForm(accountKind('ManageCustomer'), { ...lists, agentInfoEntity: record }, fallback),
    limits: readLimits(record.ThresholdData),
  };
}
