import { useState } from 'react';

import { Form } from './Form';
import type { Lookup } from './lookups/lookups';
import { type LookupRules, retryOf, useLookup, useLookups } from './lookups/useLookup';
import { type FieldList, noFields } from './pages';
import type { Option } from '@/widgets/fields/OptionSheet';
import type { Label } from '@/widgets/text';

/** The ids of what has been chosen, by the names of the choices. */
export type Chosen = Readonly<Record<string, string>>;

/** What has to be chosen before there is a form. Each is a link of a chain: it loads what follows, and clears it. */
export interface Choice {
  name: string;
  label: Label;
  /** What Next says while it is not made. */
  missing?: Label;
  options: readonly Option[] | ((chosen: Chosen) => Lookup<readonly Option[]>);
  /** No link: it is required, but nothing depends on it. Its options are fixed. */
  isPlain?: boolean;
}

/** A choice as the user sees it now. */
export interface OfferedChoice extends Omit<Choice, 'options'> {
  options: readonly Option[];
  value: string;
  onChange: (id: string) => void;
  onRetry?: () => void;
}

export interface Plan extends LookupRules {
  choices?: readonly Choice[];
  /** Asked for when every link is chosen. */
  fieldList: (chosen: Chosen) => Lookup<FieldList>;
}

const only = (chosen: Chosen, choices: readonly Choice[]): Chosen =>
  Object.fromEntries(
    Object.entries(chosen).filter(([name]) => choices.some((choice) => choice.name === name)),
  );

/** The choices that lead to the form of a new account, and that form. Each field list starts an empty one. */
export function useNewForm({ choices = [], fieldList, ...rules }: Plan) {
  const lookups = useLookups(rules);
  const [picked, setPicked] = useState<Chosen>({});
  const [plain, links] = [
    choices.filter(({ isPlain }) => isPlain),
    choices.filter(({ isPlain }) => !isPlain),
  ];
  const made = links.filter(({ name }) => name in picked);
  const next = links[made.length];

  const nextOptions = useLookup(
    lookups,
    typeof next?.options === 'function' ? next.options(picked) : undefined,
  );
  const fields = useLookup(lookups, next ? undefined : fieldList(picked));
  const awaited = next ? nextOptions : fields;
  // A link whose list failed is unchosen again, so that picking it anew is the retry.
  const chosen = awaited.hasFailed ? only(picked, [...plain, ...made.slice(0, -1)]) : picked;

  const list = fields.result ?? noFields;
  const [form, setForm] = useState(() => new Form(list));
  if (form.fieldList !== list) setForm(new Form(list));

  function offer(choice: Choice): OfferedChoice {
    const before = only(chosen, [...plain, ...links.slice(0, links.indexOf(choice))]);
    const { name, options, isPlain } = choice;
    return {
      ...choice,
      options: typeof options === 'function' ? (lookups.known(options(before)) ?? []) : options,
      value: chosen[name] ?? '',
      onChange(id) {
        setPicked({ ...(isPlain ? picked : before), [name]: id });
        if (!isPlain) awaited.retry();
      },
      // The first link has none before it to pick anew.
      onRetry: choice === next && made.length === 0 ? retryOf(nextOptions) : undefined,
    };
  }
  const isReached = (choice: Choice) =>
    links.slice(0, Math.max(links.indexOf(choice), 0)).every(({ name }) => name in chosen);

  return {
    form,
    setForm,
    lookups,
    chosen,
    choices: choices.filter(isReached).map(offer),
    isLoading: awaited.isLoading,
    // Without a link there is nothing to pick anew.
    onRetry: links.length === 0 ? retryOf(fields) : undefined,
  };
}
