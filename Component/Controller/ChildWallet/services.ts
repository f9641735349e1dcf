import { isObject, type Members, membersOf, textOf } from '@/core/wire/replies';
import type { Check } from '@/widgets/fields/formChecks';
import type { Option } from '@/widgets/fields/OptionSheet';

/** What a child may use: outside modules by their IDs, and the platform's own services by theirs. */
export interface ChildServiceInfo {
  Ext: Members;
  Int: Members;
}

/** A product that can be granted. All those of one title are one line, which the user ticks. */
export interface ChildServiceItem {
  title: string;
  side: keyof ChildServiceInfo;
  id: string;
  paysMerchants?: boolean;
}

export type Offer = readonly ChildServiceItem[];

/** Which merchants may be paid. The list that is not chosen is remembered, and not sent. */
interface Restriction {
  choice: 'All' | 'Retail' | 'Custom';
  /** The IDs of categories. */
  Retail: readonly string[];
  /** The numbers of merchants. */
  Custom: readonly string[];
}

/** What the parent has chosen. One restriction serves all merchant lines. */
export interface Services extends Restriction {
  ticked: readonly string[];
  /** What the child has and the offer lacks. Nobody could untick it, so it goes out as it came. */
  unoffered: ChildServiceInfo;
}

const unique = (texts: readonly string[]) => [...new Set(texts)];

export const linesOf = (offer: Offer) =>
  unique(offer.map(({ title }) => title)).map((title) => ({
    title,
    paysMerchants: offer.some((item) => item.title === title && item.paysMerchants),
  }));

/** Reads the record, or its JSON text. What is misshapen grants nothing. */
function readInfo(info: unknown): ChildServiceInfo {
  const { Ext, Int } = membersOf(info);
  return { Ext: membersOf(Ext), Int: membersOf(Int) };
}

/** The products of the offer that a record grants, in the record's order. */
const grantedBy = (info: ChildServiceInfo, offer: Offer) =>
  (['Int', 'Ext'] as const).flatMap((side) =>
    Object.keys(info[side]).flatMap((id) => offer.filter((item) => item.side === side && item.id === id)),
  );

function restrictionOf(items: Offer, { Int }: ChildServiceInfo): Restriction {
  const entries = items.flatMap(({ id, paysMerchants }) => (paysMerchants ? [Int[id]] : [])).filter(isObject);
  const listed = (name: string) =>
    unique(
      entries.flatMap(({ [name]: list }) => (list instanceof Object ? Object.values(list).map(textOf) : [])),
    );
  const named = (['Custom', 'Retail'] as const).filter((name) => entries.some((entry) => name in entry));
  // The list that is not in use may come along as a null.
  const choice = named.find((name) => listed(name).length > 0) ?? named[0] ?? 'All';
  return { choice, Retail: listed('Retail'), Custom: listed('Custom') };
}

/** The choice that a stored record stands for. A line is ticked if any of its products is granted. */
export function readServices(stored: unknown, offer: Offer): Services {
  const info = readInfo(stored);
  const granted = grantedBy(info, offer);
  const unoffered = (side: keyof ChildServiceInfo) =>
    Object.fromEntries(
      Object.entries(info[side]).filter(
        ([id]) => !offer.some((item) => item.side === side && item.id === id),
      ),
    );
  return {
    ticked: unique(granted.map(({ title }) => title)),
    ...restrictionOf(granted, info),
    unoffered: { Ext: unoffered('Ext'), Int: unoffered('Int') },
  };
}

/** The record that grants all products of the ticked lines. */
export function writeServices(
  services: Services,
  offer: Offer,
  categories: readonly Option[],
): ChildServiceInfo {
  const { choice, ticked, Retail, Custom, unoffered } = services;
  const known = categories.map(({ id }) => id).filter((id) => Retail.includes(id));
  const list = choice === 'Retail' ? unique([...known, ...Retail]) : Custom;
  const restriction = choice === 'All' ? {} : { [choice]: Object.fromEntries(list.entries()) };
  const granted = (side: keyof ChildServiceInfo) => ({
    ...unoffered[side],
    ...Object.fromEntries(
      offer
        .filter((item) => item.side === side && ticked.includes(item.title))
        .map(({ id, paysMerchants }) => [id, paysMerchants ? restriction : {}]),
    ),
  });
  return { Ext: granted('Ext'), Int: granted('Int') };
}

export const toggled = (list: readonly string[], item: string) =>
  list.includes(item) ? list.filter((other) => other !== item) : [...list, item];

/** Ticks or unticks a line. The restriction goes with the last merchant line, and not before. */
export function toggleLine(services: Services, title: string, offer: Offer): Services {
  const ticked = toggled(services.ticked, title);
  const paysMerchants = offer.some((item) => item.paysMerchants && ticked.includes(item.title));
  return { ...services, ticked, choice: paysMerchants ? services.choice : 'All' };
}

export const serviceChecks = ({ choice, Retail, Custom }: Services): Check[] => [
  [choice === 'Retail' && Retail.length === 0, 'ChildWalletStrings.lbl_noretailcategory_data_selected'],
  [choice === 'Custom' && Custom.length === 0, 'ChildWalletStrings.lbl_nocustomcategory_data_selected'],
];

export interface ServiceRow {
  title: string;
  /** The names of the categories, or the numbers, to which it is restricted. */
  merchants: readonly string[];
}

/** What a record grants, for its card. The restricted lines come last. */
export function serviceRows(record: unknown, offer: Offer, categories: readonly Option[]): ServiceRow[] {
  const info = readInfo(record);
  const granted = grantedBy(info, offer);
  return linesOf(granted)
    .map(({ title }) => {
      const { Retail, Custom } = restrictionOf(
        granted.filter((item) => item.title === title),
        info,
      );
      const names = categories.filter(({ id }) => Retail.includes(id)).map(({ label }) => label);
      return { title, merchants: unique([...names, ...Custom]) };
    })
    .sort((one, other) => Math.sign(one.merchants.length) - Math.sign(other.merchants.length));
}
