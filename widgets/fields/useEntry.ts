import { useDoings } from '@/core/navigation';

/**
 * For every kind of field: hands on what the user enters, and notes that something was entered. An answer to what the
 * form said before no longer counts then.
 */
export function useEntry<Entry extends unknown[]>(tell: (...entry: Entry) => void) {
  const { begin } = useDoings();
  return (...entry: Entry) => {
    begin();
    tell(...entry);
  };
}
