import { setTimeout as pause } from 'node:timers/promises';
import { createContext, runInContext } from 'node:vm';

import { name as appName } from '../../app/name.ts';
import type { Disk } from './disk.ts';
import { newPickers } from './files.ts';
import { idle, type Life, newLife, nothing } from './life.ts';
import { expoModules, reactNativeModules, type Surroundings } from './modules.ts';
import { newNfc, type Nfc } from './nfc.ts';
import type { Bundle } from './script.ts';
import { systemModules } from './systems.ts';
import { newViews } from './views.ts';

const patience = 20_000;
const warningLevel = 2;

export type NativePhone = ReturnType<typeof startPhone>;

/** Starts the script with nothing around it but the language and what its system gives it. */
export function startPhone({ system, code, files, linked }: Bundle, disk: Disk) {
  const life = newLife();
  const views = newViews(life);
  const nfc = newNfc(life);
  /** Crashes, and logged warnings and errors. */
  const faults: string[] = [];
  const calls = new Map<string, unknown[]>();
  const callables = new Map<string, () => Record<string, (...words: unknown[]) => void>>();

  const surroundings: Surroundings = {
    life,
    disk,
    nfc,
    pickers: newPickers(system, disk, life),
    linked,
    emit: (event, facts) => life.after(() => callables.get('RCTDeviceEventEmitter')?.().emit?.(event, facts)),
    answers:
      (answer, name) =>
      (...words) => {
        if (name) calls.set(name, structuredClone(words));
        return life.later(() => answer);
      },
  };
  const realm = newRealm({
    ...runtime(life),
    RN$registerCallableModule: callables.set.bind(callables),
    nativeLoggingHook: (text: string, level: number) => level >= warningLevel && faults.push(text),
    nativeFabricUIManager: views.uiManager,
    nativeModuleProxy: {
      ...reactNativeModules(surroundings),
      ...systemModules[system](surroundings),
      NativeDOMCxx: views.dom,
      ExceptionsManager: idle({ reportException: ({ message }: Error) => faults.push(message) }),
    },
    expo: expo(expoModules(surroundings)),
  });
  const evaluated = watchModules(realm, files);
  code.runInContext(realm);
  realm.RN$AppRegistry.runApplication(appName, { rootTag: 1, initialProps: {}, fabric: true });

  /** Waits until something holds. Any fault of the app ends the waiting. */
  async function until(holds: () => boolean, what: string) {
    for (const end = Date.now() + patience; faults.length === 0 && Date.now() < end; await pause(10)) {
      if (holds()) return;
    }
    throw new Error([`Waited for ${what}, and saw: ${views.texts().join(' | ')}`, ...faults].join('\n'));
  }
  const seeKind = (kind: string) => until(() => views.propsOf(kind) !== undefined, kind);
  const see = (text: string) => until(() => views.texts().includes(text), `"${text}"`);

  return {
    faults,
    evaluated,
    until,
    see,
    propsOf: views.propsOf,
    press: (name: string) => see(name).then(() => views.press(name)),
    type: (field: string, text: string) => see(field).then(() => views.type(field, text)),
    /** Waits until this field has the keyboard, or none has. */
    seeKeyboard: (field?: string) => until(() => views.focused() === field, `the keyboard at ${field}`),
    /** Waits for the call that a module's row gives this name, and tells the words of the latest. */
    asked: (name: string) => until(() => calls.has(name), name).then(() => calls.get(name) ?? []),
    holdUp: (...tag: Parameters<Nfc['holdUp']>) =>
      until(nfc.isWaiting, 'the reader').then(() => nfc.holdUp(...tag)),
    turnNfc: (on: boolean) => nfc.turn(on),
    /** Follows a link of the web page that is shown. */
    async followLink(url: string) {
      await seeKind('RNCWebView');
      const { messagingModuleName } = views.propsOf('RNCWebView') ?? {};
      const event = { messagingModuleName, nativeEvent: { url, lockIdentifier: 1 } };
      life.after(() => callables.get('RNCWebViewMessagingModule')?.().onShouldStartLoadWithRequest?.(event));
    },
    turnWheels: (day: Date) => seeKind('RNDateTimePicker').then(() => views.turnWheels(day)),
    pressBackKey: () => surroundings.emit('hardwareBackPress', {}),
    kill: () => life.end(),
  };
}

/** The language as the phone's engine has it: no `crypto`, no `Buffer`, and not all that Node's engine knows. */
function newRealm(globals: object) {
  const realm = createContext({
    TextDecoder,
    atob,
    btoa,
    HermesInternal: { hasPromise: () => true },
    ...globals,
  });
  const prepare = runInContext(
    `(encode) => {
      globalThis.TextEncoder = class { encode(text) { return Uint8Array.from(encode(text)); } };
      for (const name of ['console', 'WebAssembly', 'SharedArrayBuffer', 'Atomics']) delete globalThis[name];
      delete Array.prototype.toSorted;
      delete Array.fromAsync;
    }`,
    realm,
  );
  prepare((text: string) => new TextEncoder().encode(text));
  return realm;
}

const runtime = ({ after, every, cancel }: Life) => ({
  RN$Bridgeless: true,
  setTimeout: after,
  setInterval: every,
  clearTimeout: cancel,
  clearInterval: cancel,
  requestAnimationFrame: (draw: (time: number) => void) => after(() => draw(Date.now()), 16),
  cancelAnimationFrame: cancel,
  nativePerformanceNow: Date.now,
  __nativeComponentRegistry__hasComponent: () => true,
  // What is meant for the second runtime, that of the animations, is taken and not run.
  __workletsModuleProxy: idle({}, (value) => ({ value })),
  __reanimatedModuleProxy: idle({ getSettledUpdates: () => [] }),
});

function expo(modules: Record<string, object>) {
  class EventEmitter {
    addListener = () => ({ remove: nothing });
    removeListener = nothing;
    removeAllListeners = nothing;
  }
  return {
    EventEmitter,
    NativeModule: EventEmitter,
    SharedObject: EventEmitter,
    SharedRef: EventEmitter,
    modules: Object.fromEntries(
      Object.entries(modules).map(([name, members]) => [name, Object.assign(new EventEmitter(), members)]),
    ),
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    installOnUIRuntime: nothing,
  };
}

type Factory = (...words: unknown[]) => void;

/** The files whose code has run so far. The script sets `__d`, and then defines each module with it. */
function watchModules(realm: object, files: readonly string[]): readonly string[] {
  const evaluated: string[] = [];
  const remaining = [...files];
  let define: Factory;
  function defineWatched(factory: Factory, ...rest: unknown[]) {
    const file = remaining.shift() ?? '';
    const watched: Factory = (...words) => {
      evaluated.push(file);
      factory(...words);
    };
    define(watched, ...rest);
  }
  Object.defineProperty(realm, '__d', {
    get: () => defineWatched,
    set(given: Factory) {
      define = given;
    },
  });
  return evaluated;
}
