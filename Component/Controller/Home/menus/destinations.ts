import type { Moves } from '@/core/navigation';
import type { ParamsOf, RouteName } from '@/core/routes';

/** A row of a menu says where it leads: to a route, and with what. */
export type Destination = {
  [Name in RouteName]: undefined extends ParamsOf<Name>
    ? { readonly route: Name; readonly params?: ParamsOf<Name> }
    : { readonly route: Name; readonly params: ParamsOf<Name> };
}[RouteName];

/** Opens what a row leads to. */
export const follow = ({ open }: Moves, { route, params }: Destination) =>
  // The compiler can't follow that the two belong together.
  (open as (route: RouteName, params: unknown) => void)(route, params);

/** Screens that make an account below one that exists. */
export type CreationRoute =
  | 'ChildAgentCreation'
  | 'ChildMerchantCreation'
  | 'ChildBankCreation'
  | 'ASRCreation'
  | 'TerminalCreation'
  | 'COCCreation'
  | 'COCUserCreation'
  | 'BankASRCreation';
