import type { ConfirmationRow } from './ConfirmationRow';
import { isAccepted, type Reply } from '@/core/wire/replies';
import { strings, type TextKey } from '@/strings';
import { AppColors } from '@/widgets/look/palette';

const isUnknown = ({ outcome }: Reply) => outcome === 'unknown';

/** The row of a receipt that says how it went: well, not, or that nobody knows yet. */
export function statusRow(
  reply: Reply,
  {
    accept,
    label = 'sendmoneyStrings.lbl_sendmoneyscreen_transaction_status',
  }: { accept?: readonly string[]; label?: TextKey } = {},
): ConfirmationRow {
  const known = isAccepted(reply, accept) ? 'globalStrings.lbl_global_success' : 'globalStrings.Faild';
  return {
    fieldName: strings(label),
    fieldValue: strings(isUnknown(reply) ? 'TransactionHistory.Pending' : known),
    fieldID: 'status',
  };
}

/**
 * The colour of its badge. Only "000" is green, so the badge is red over the "Success" of a provider who answers with
 * another of the codes in `PAID`.
 */
export function badgeOf(reply: Reply): string {
  if (isUnknown(reply)) return AppColors.pending_color;
  return isAccepted(reply) ? AppColors.success_color : AppColors.error_color;
}
