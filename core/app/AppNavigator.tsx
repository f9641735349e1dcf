import {
  createDrawerNavigator,
  type DrawerContentComponentProps,
  getDrawerStatusFromState,
} from '@react-navigation/drawer';
import { NavigationContainer, useNavigationState, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType } from 'react';

import { SideMenu } from '../../Component/Controller/Home/SideMenu';
import { type Moves, navigator, OpenScreenProvider, SideMenuProvider } from '../navigation';
import { drawerRoutes, type RouteName, stackRoutes } from '../routes';
import { PlaceholderScreen } from './PlaceholderScreen';
import { screens } from './screens';

const Stack = createStackNavigator<ParamListBase>();
const Drawer = createDrawerNavigator<ParamListBase>();

/** The route table holds each screen with the parameters of its own route; here they are all alike. */
const screenOf = (name: string) =>
  screens[name as RouteName]?.() as ComponentType<Moves & { params: unknown }> | undefined;

interface Shown {
  route: { key: string; name: string; params?: unknown };
}

function StackScreen({ route }: Shown) {
  const Screen = screenOf(route.name);
  return (
    <OpenScreenProvider routeKey={route.key}>
      {(moves) =>
        Screen ? <Screen {...moves} params={route.params} /> : <PlaceholderScreen name={route.name} />
      }
    </OpenScreenProvider>
  );
}

/** Home stays as it was left. The others start afresh each time the side menu opens them. */
function DrawerScreen({ route }: Shown) {
  const isShown = useNavigationState((state) => state.routes[state.index]?.key === route.key);
  return isShown || route.name === 'HomeScreen' ? <StackScreen route={route} /> : null;
}

const sideMenuBeside = ({ state }: DrawerContentComponentProps) => (
  <SideMenuProvider routeKey={state.routes[state.index]?.key ?? ''}>
    <SideMenu isOpen={getDrawerStatusFromState(state) === 'open'} />
  </SideMenuProvider>
);

function DrawerStack() {
  return (
    <Drawer.Navigator
      initialRouteName="HomeScreen"
      drawerContent={sideMenuBeside}
      screenOptions={{
        headerShown: false,
        swipeEnabled: true,
        overlayStyle: { backgroundColor: 'rgba(0, 0, 0, 0.6)' },
      }}
    >
      {drawerRoutes.map((name) => (
        <Drawer.Screen key={name} name={name} component={DrawerScreen} />
      ))}
    </Drawer.Navigator>
  );
}

export function AppNavigator() {
  return (
    <NavigationContainer ref={navigator} documentTitle={{ enabled: false }}>
      <Stack.Navigator initialRouteName="SplashScreen" screenOptions={{ headerShown: false }}>
        {stackRoutes.map((name) => (
          <Stack.Screen
            key={name}
            name={name}
            component={name === 'DrawerStack' ? DrawerStack : StackScreen}
          />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}
