import { useState } from 'react';

type Setters<Values> = { readonly [Name in keyof Values]: (value: Values[Name]) => void };

/** What the fields of a form hold, and a setter for each: `value={form.amount} onChange={set.amount}`. */
export function useFields<Values extends object>(initial: Values) {
  const [values, setValues] = useState(initial);
  const [setters] = useState(() => {
    const setterOf = (name: string) => (value: unknown) => setValues((all) => ({ ...all, [name]: value }));
    return Object.fromEntries(Object.keys(initial).map((name) => [name, setterOf(name)])) as Setters<Values>;
  });
  return [values, setters] as const;
}
