type Pieces<Text extends string, Gap extends string> = Text extends `${infer Piece}${Gap}${infer Rest}`
  ? Piece | Pieces<Rest, Gap>
  : Text;

/** The words of a text, as a union. */
export type Words<List extends string> = Exclude<Pieces<Pieces<List, '\n'>, ' '>, ''>;

/** A list of names, written as one text: `words('Phone City')` is `['Phone', 'City']`, and typed so. */
export const words = <List extends string>(list: List) => list.split(/\s+/) as Words<List>[];
