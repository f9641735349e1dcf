import { AppRegistry, Text } from 'react-native';

import { start } from '../../device/start';

/** The least that a page of this toolkit can show. The app's start is measured against it. */
AppRegistry.registerComponent('OneText', () => () => <Text>One text</Text>);
start('OneText');
