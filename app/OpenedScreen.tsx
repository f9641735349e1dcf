import { type ComponentType, type ReactNode, Suspense, use } from 'react';
import { View } from 'react-native';

import { FaultBoundary } from './FaultBoundary';
import { screens } from './screens';
import { isStoreOpen, whenStoreIsOpen } from '@/core/data/database';
import { type Moves, OpenScreenProvider } from '@/core/navigation';

/** The route table holds each screen with the parameters of its own route; here they are all alike. */
const screenOf = (name: string) =>
  screens[name as keyof typeof screens]() as ComponentType<Moves & { params: unknown }>;

/** These come while the database is still being opened. All others read it while they are drawn. */
const firstScreens = ['SplashScreen', 'LoginScreen'];

export interface Shown {
  route: { key: string; name: string; params?: unknown };
}

/** A route on the screen: its component, with its moves and parameters. */
export function OpenedScreen({ route: { key, name, params } }: Shown) {
  const Screen = screenOf(name);
  const content = (moves: Moves) => (
    <View role="main" style={{ flex: 1 }}>
      <FaultBoundary>
        <Screen {...moves} params={params} />
      </FaultBoundary>
    </View>
  );
  return (
    <OpenScreenProvider routeKey={key}>
      {(moves) =>
        firstScreens.includes(name) ? (
          content(moves)
        ) : (
          <Suspense>
            <OnceStoreIsOpen>{content(moves)}</OnceStoreIsOpen>
          </Suspense>
        )
      }
    </OpenScreenProvider>
  );
}

function OnceStoreIsOpen({ children }: { children: ReactNode }) {
  // Waiting for what is there already would cost a moment, in which nothing is shown.
  if (!isStoreOpen()) use(whenStoreIsOpen());
  return children;
}
