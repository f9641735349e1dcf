import { NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { DrawerStack } from './DrawerStack';
import { OpenedScreen } from './OpenedScreen';
import { navigator } from '@/core/navigation';
import { stackRoutes } from '@/core/routes';

const Stack = createNativeStackNavigator<ParamListBase>();

export const AppNavigator = () => (
  <NavigationContainer ref={navigator} documentTitle={{ enabled: false }}>
    <Stack.Navigator initialRouteName="SplashScreen" screenOptions={{ headerShown: false }}>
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
