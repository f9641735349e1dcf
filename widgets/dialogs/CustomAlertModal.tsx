/*
 * Draws the store's `alert` as a card with a single OK button while `isShowing` is true; a press
 * only calls `onOkPress`.
 */
import { AlertCard } from './alerts';
import { useShared } from '@/core/data/store';

/** The message that the store's `alert` shows. */
export function CustomAlertModal({ onOkPress }: { onOkPress: () => void }) {
  const { isShowing, title, message } = useShared(({ alert }) => alert);
  return isShowing && <AlertCard title={title} message={message} buttons={['OK']} answer={onOkPress} />;
}
