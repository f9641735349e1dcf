import { useDoings } from '@/core/navigation';

/** What a field tells of an entry of the user. An answer to what the form said before no longer counts then. */
export function useEntry<Entry extends unknown[]>(tell: (...entry: Entry) => void) {
  const { begin } = useDoings();
  return (...entry: Entry) => {
    begin();
    tell(...entry);
  };
}
