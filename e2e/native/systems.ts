import { animations, constants, idle } from './life.ts';
import type { Surroundings } from './modules.ts';

export type System = 'android' | 'ios';

const reactNativeVersion = { major: 0, minor: 88 };

/** The modules that one of the two systems has for itself. */
export const systemModules: Record<System, (surroundings: Surroundings) => object> = {
  android: ({ life, answers }) => ({
    DeviceEventManager: { invokeDefaultBackPressHandler: answers(undefined, 'leave') },
    IntentAndroid: idle({ getInitialURL: answers(null), openURL: answers(true, 'open') }),
    NativeAnimatedModule: animations(life),
    PlatformConstants: constants({ Version: 34, Release: '14', reactNativeVersion }),
    RNCDatePicker: idle({
      // As the library has it: what lies before the earliest day becomes that day.
      open(wish: { minimumDate?: number }) {
        const timestamp = Math.max(wish.minimumDate ?? 0, new Date(1962, 6, 5).getTime());
        return answers({ action: 'dateSetAction', timestamp }, 'date')(wish);
      },
    }),
    RNCMaterialDatePicker: idle(),
    RNCMaterialTimePicker: idle(),
    RNCTimePicker: idle(),
    ShareModule: { share: answers({ action: 'sharedAction' }, 'share') },
    SoundManager: idle(),
    SourceCode: constants({ scriptURL: 'assets://index.android.bundle' }),
    StatusBarManager: constants({ HEIGHT: 24 }),
  }),
  ios: ({ life, answers }) => ({
    KeyboardObserver: idle(),
    LinkingManager: idle({ getInitialURL: answers(null), openURL: answers(true, 'open') }),
    NativeAnimatedTurboModule: animations(life),
    PlatformConstants: constants({ osVersion: '18.2', systemName: 'iOS', reactNativeVersion }),
    RNCDatePicker: idle(),
    SourceCode: constants({ scriptURL: 'file:///app/main.jsbundle' }),
    StatusBarManager: idle({ getHeight: (tell: (size: object) => void) => tell({ height: 54 }) }),
  }),
};
