import type { Seller } from './stock';
import { Select } from '@/widgets/fields/Select';
import type { Label } from '@/widgets/text';

interface Props {
  title: Label;
  sellers: readonly Seller[];
  chosen: Seller | undefined;
  onChoose: (seller: Seller) => void;
  onSame?: () => void;
}

/** The list of sellers. They go by their places, for the category "All" has the id that means "nothing chosen". */
export function SellerField({ title, sellers, chosen, onChoose, onSame }: Props) {
  function choose(place: string) {
    const seller = sellers[Number(place)];
    if (seller) onChoose(seller);
  }
  return (
    <Select
      title={title}
      options={sellers.map(({ name }, place) => ({ id: String(place), label: name }))}
      value={chosen ? String(sellers.findIndex(({ id }) => id === chosen.id)) : ''}
      onChange={choose}
      onSame={onSame}
    />
  );
}
