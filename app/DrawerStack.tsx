import {
  createDrawerNavigator,
  type DrawerContentComponentProps,
  getDrawerStatusFromState,
} from '@react-navigation/drawer';
import { type ParamListBase, useNavigationState } from '@react-navigation/native';
import { useEffect } from 'react';

import { OpenedScreen, type Shown } from './OpenedScreen';
import { SideMenu } from '@/Component/Controller/Home/menus/SideMenu';
import { SideMenuProvider } from '@/core/navigation';
import { drawerRoutes } from '@/core/routes';
import { prepareCapture } from '@/device/sharing/capture';

const Drawer = createDrawerNavigator<ParamListBase>();

/** Home stays as it was left. The others start afresh each time the side menu opens them. */
function DrawerScreen({ route }: Shown) {
  const isShown = useNavigationState((state) => state.routes[state.index]?.key === route.key);
  return isShown || route.name === 'HomeScreen' ? <OpenedScreen route={route} /> : null;
}

const sideMenuBeside = ({ state }: DrawerContentComponentProps) => (
  <SideMenuProvider routeKey={state.routes[state.index]?.key ?? ''}>
    <SideMenu isOpen={getDrawerStatusFromState(state) === 'open'} />
  </SideMenuProvider>
);

/** The screens around home, with the side menu beside them. */
export function DrawerStack() {
  useEffect(prepareCapture, []); // a receipt may have to be shared without a network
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
