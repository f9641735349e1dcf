jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

// The drawer's sliding needs the phone's own threads. Here it is open or closed.
jest.mock('react-native-drawer-layout', () => {
  const { createElement, Fragment } = require('react');
  return {
    Drawer: ({ open, renderDrawerContent, children }) =>
      createElement(Fragment, null, open ? renderDrawerContent() : null, children),
    useDrawerProgress: () => 0,
  };
});

// Whatever moves is there at once, so no step of it comes after the end of its test.
require('react-native').Platform.constants.isDisableAnimations = true;

// A phone tells its safe area before the app starts.
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);

// What the app tells a developer would bury what the tests tell.
jest.mock('@/core/log');
