import 'expo';
import '@expo/metro-runtime';
import { AppRegistry } from 'react-native';

import { AppRoot, OneSignalAppRoot } from './AppRoot';
import { name } from './name';
import { StartNotice } from './StartNotice';
import { conditionForQuorelDeployment } from '@/core/config';
import { start } from '@/device/window/start';

AppRegistry.registerComponent(name, () => (conditionForQuorelDeployment() ? OneSignalAppRoot : AppRoot));
start(name, StartNotice);
