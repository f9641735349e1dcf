import {
  CommonActions,
  createNavigationContainerRef,
  DrawerActions,
  StackActions,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  useIsFocused,
} from '@react-navigation/native';
import { createContext, use, useEffect, useEffectEvent, useMemo, type ReactNode } from 'react';

import { drawerRoutes, stackRoutes, type DrawerRoute, type ParamsOf, type RouteName } from './routes';
import { beginVisit } from '@/core/account/session';
import { onBackKey } from '@/device/window/backKey';

/** The moves of one screen. A screen that has gone moves nothing. */
export interface Moves {
  /** Shows a route: the entry that is open already, with what stood above it gone, or else a new one on top. */
  open: <Name extends RouteName>(route: Name, ...params: Given<Name>) => void;
  /** Shows a route and forgets everything else. */
  reset: <Name extends RouteName>(route: Name, ...params: Given<Name>) => void;
  /** Shows home, built anew, and forgets everything else. */
  goHome: () => void;
  /** Closes this screen, and no other if the user has moved on. */
  leave: () => void;
  /** Closes the latest entry of a route and everything above it; without a route, this screen. */
  leavePast: (route: RouteName | undefined) => void;
}

type Given<Name extends RouteName> =
  undefined extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];

export type ScreenProps<Name extends RouteName> = Moves & { params: ParamsOf<Name> };

export const navigator = createNavigationContainerRef<ParamListBase>();

const currentKey = (): string | undefined => navigator.getCurrentRoute()?.key;

type Entry = NavigationState['routes'][number];

/** Where a screen stands: its entry of the stack and, for a screen of the side menu, the drawer in that entry. */
interface Place {
  stack: NavigationState;
  entry: Entry;
  drawer?: NavigationState | PartialState<NavigationState>;
}

const currentStack = (): NavigationState | undefined =>
  navigator.isReady() ? navigator.getRootState() : undefined;

function placeOf(key: string): Place | undefined {
  const stack = currentStack();
  if (!stack) return undefined;
  for (const entry of stack.routes) {
    if (entry.key === key) return { stack, entry };
    // A drawer keeps the screens that it doesn't show.
    const drawer = entry.state;
    if (drawer?.routes[drawer.index ?? 0]?.key === key) return { stack, entry, drawer };
  }
  return undefined;
}

const isDrawerRoute = (name: RouteName): name is DrawerRoute => drawerRoutes.some((route) => route === name);
const isStackRoute = (name: RouteName) => stackRoutes.some((route) => route === name);

const act = (action: NavigationAction, target?: string, source?: string) =>
  navigator.dispatch({ ...action, target, source });

function open({ stack, drawer }: Place, name: RouteName, params?: object) {
  // Over somebody's session, the way back from a login would lead into it with another number.
  if (name === 'LoginScreen' && stack.routes[0]?.name !== name) return resetTo(name);
  if (drawer && isDrawerRoute(name)) return act(DrawerActions.jumpTo(name, params), drawer.key);
  if (isStackRoute(name))
    return act(CommonActions.navigate(name, params, { pop: true, merge: true }), stack.key);
  // Only the side menu holds it. A drawer of its own, so that going back leads to the screen that asked.
  if (isDrawerRoute(name)) act(StackActions.push('DrawerStack', { screen: name, params }), stack.key);
}

/** Forgets everything and shows one route, whichever screen is open. */
export function resetTo<Name extends RouteName>(name: Name, ...[params]: Given<Name>) {
  if (name === 'LoginScreen') beginVisit();
  const stack = currentStack();
  // Without this target a drawer would take what it knows itself, and the stack would stay.
  if (stack) act(CommonActions.reset({ index: 0, routes: [{ name, params }] }), stack.key);
}

/** The route that a drawer began with, and goes back to before it closes. */
const firstOf = (drawerEntry: Entry): DrawerRoute =>
  drawerEntry.params && 'screen' in drawerEntry.params
    ? (drawerEntry.params.screen as DrawerRoute)
    : 'HomeScreen';

/** Closes a screen. False when nothing lies below it. */
function close({ stack, entry, drawer }: Place, key: string): boolean {
  const first = drawer && firstOf(entry);
  const asker = drawer?.routes.find((route) => route.key === key);
  if (first && asker?.name !== first) {
    act(DrawerActions.jumpTo(first), drawer?.key);
    return true;
  }
  if (stack.routes.length === 1) return false;
  act(StackActions.pop(), stack.key, entry.key);
  return true;
}

function closePast({ stack }: Place, name: RouteName) {
  const index = stack.routes.map((entry) => entry.name).lastIndexOf(name);
  if (index > 0) act(StackActions.pop(stack.routes.length - index), stack.key);
}

const movesOf = (key: string): Moves => {
  const move = (how: (place: Place) => unknown) => {
    const place = placeOf(key);
    if (place) how(place);
  };
  return {
    open: (name, ...[params]) => move((place) => open(place, name, params)),
    reset: (name, ...params) => move(() => resetTo(name, ...params)),
    goHome: () => move(() => resetTo('DrawerStack')),
    leave: () => move((place) => close(place, key)),
    leavePast: (name) => move((place) => (name ? closePast(place, name) : close(place, key))),
  };
};

interface OpenedScreen {
  moves: Moves;
  /** Whether the user sees it: nothing has been opened over it, and it has not gone. */
  isShown: () => boolean;
  /** Handlers of the back key; the latest that answers true has dealt with it. */
  backHandlers: (() => boolean)[];
  doings: Doings;
}

/** What the user does on a screen: fills in a field, asks, changes something. */
interface Doings {
  /** Notes that something begins. What was begun before may be about another number or amount by now. */
  begin: () => void;
  /** Tells, from now on, whether nothing has begun since. */
  watch: () => () => boolean;
}

const OpenScreen = createContext<OpenedScreen | undefined>(undefined);

function useOpenScreen(): OpenedScreen {
  const opened = use(OpenScreen);
  if (!opened) throw new Error('Only a screen and what it shows can do this');
  return opened;
}

/** The moves of the screen that this component stands in. */
export const useMoves = (): Moves => useOpenScreen().moves;

/** Tells whether the user sees the screen that this component stands in. */
export const useIsShown = (): OpenedScreen['isShown'] => useOpenScreen().isShown;

/** What the user does on the screen that this component stands in. */
export const useDoings = (): Doings => useOpenScreen().doings;

/** Whether another screen lies over this one. The component is drawn again when it is covered, and when it shows again. */
export const useIsCovered = (): boolean => !useIsFocused();

/** Begins something when the component first appears, and never again. */
export function useOnOpen(begin: () => unknown) {
  const opened = useEffectEvent(begin);
  useEffect(() => void opened(), []);
}

/** Deals with the back key while this screen is on top. Without it the key closes the screen. */
export function useBackKey(pressed: () => boolean) {
  const { backHandlers } = useOpenScreen();
  const latest = useEffectEvent(pressed);
  useEffect(() => {
    const handler = () => latest();
    backHandlers.push(handler);
    return () => void backHandlers.splice(backHandlers.indexOf(handler), 1);
  }, [backHandlers]);
}

function countDoings(): Doings {
  let count = 0;
  return {
    begin() {
      count++;
    },
    watch() {
      const before = count;
      return () => count === before;
    },
  };
}

const useOpened = (routeKey: string) =>
  useMemo<OpenedScreen>(
    () => ({
      moves: movesOf(routeKey),
      isShown: () => currentKey() === routeKey,
      backHandlers: [],
      doings: countDoings(),
    }),
    [routeKey],
  );

/** Gives a screen its moves and the back key. */
export function OpenScreenProvider({
  routeKey,
  children,
}: {
  routeKey: string;
  children: (moves: Moves) => ReactNode;
}) {
  const opened = useOpened(routeKey);
  useEffect(
    () =>
      onBackKey(() => {
        if (!opened.isShown()) return false;
        const place = placeOf(routeKey);
        return (
          [...opened.backHandlers].reverse().some((pressed) => pressed()) ||
          (!!place && close(place, routeKey))
        );
      }),
    [opened, routeKey],
  );
  return <OpenScreen value={opened}>{children(opened.moves)}</OpenScreen>;
}

/** Lets the side menu move the screen that it lies beside, which keeps the back key. */
export const SideMenuProvider = ({ routeKey, children }: { routeKey: string; children: ReactNode }) => (
  <OpenScreen value={useOpened(routeKey)}>{children}</OpenScreen>
);

/** The side menu around the screen that is open. */
export const toggleSideMenu = () => act(DrawerActions.toggleDrawer());
export const closeSideMenu = () => act(DrawerActions.closeDrawer());
