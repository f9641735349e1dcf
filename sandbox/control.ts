import { type Member, number, object, oneOf, optional, type Reply, text, wrongMembers } from './operation.ts';
import { type NextAnswer, operationNames } from './platform.ts';

const members: Readonly<Record<keyof NextAnswer, Member<unknown>>> = {
  code: optional(text),
  description: optional(text),
  members: optional(object),
  plain: optional(oneOf(true, false)),
  late: optional(number),
  lost: optional(oneOf(true, false)),
  unreadable: optional(text),
  status: optional(number),
};

/** What is wrong with what a developer has typed for the platform's `next`; empty if nothing is. */
export function faultIn(operation: string, how: Reply): string {
  if (!operationNames.has(operation)) return `The platform has no operation "${operation}".`;
  const wrong = wrongMembers(how, members).join(', ');
  return wrong && `Unknown, or with another kind of value: ${wrong}.`;
}
