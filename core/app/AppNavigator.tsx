import { NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';

import { DrawerStack } from './DrawerStack';
import { OpenedScreen } from './OpenedScreen';
import { navigator } from '@/core/navigation';
import { stackRoutes } from '@/core/routes';

const Stack = createStackNavigator<ParamListBase>();

export const AppNavigator = () => (
  <NavigationContainer ref={navigator} documentTitle={{ enabled: false }}>
    <Stack.Navigator
      initialRouteName="SplashScreen"
      // In a browser a card would otherwise grow with its screen, which then can't be scrolled.
      screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}
    >
      {stackRoutes.map((name) => (
        <Stack.Screen
          key={name}
          name={name}
          // Asked for when the route is opened, so that the login does not wait for the side menu's code.
          getComponent={() => (name === 'DrawerStack' ? DrawerStack : OpenedScreen)}
        />
      ))}
    </Stack.Navigator>
  </NavigationContainer>
);
