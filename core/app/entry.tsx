import 'expo';
import '@expo/metro-runtime';
import { AppRegistry } from 'react-native';

import { start } from '../../device/start';
import { AppRoot } from './AppRoot';
import { name } from './name';

AppRegistry.registerComponent(name, () => AppRoot);
start(name);
