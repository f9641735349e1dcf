import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { AppRegistry, Button, TextInput, View } from 'react-native';

import { start } from '../../device/window/start';

const Stack = createNativeStackNavigator();

const Login = () => (
  <View>
    <TextInput aria-label="Number" />
    <TextInput aria-label="Password" secureTextEntry />
    <Button title="LOGIN" />
  </View>
);

/** The least that an app of this toolkit starts with: a navigator and a form. Our start is measured against it. */
const BareLogin = () => (
  <NavigationContainer>
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="Login" component={Login} />
    </Stack.Navigator>
  </NavigationContainer>
);

AppRegistry.registerComponent('BareLogin', () => BareLogin);
start('BareLogin');
