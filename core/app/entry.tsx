/*
 * Registers a root under the app's name before starting that name; the build's switches decide
 * between the two roots.
 */
import 'expo';
import '@expo/metro-runtime';
import { AppRegistry } from 'react-native';

import { start } from '../../device/start';
import { conditionForQuorelDeployment } from '../config';
import { AppRoot, OneSignalAppRoot } from './AppRoot';
import { name } from './name';

AppRegistry.registerComponent(name, () => (conditionForQuorelDeployment() ? OneSignalAppRoot : AppRoot));
start(name);
