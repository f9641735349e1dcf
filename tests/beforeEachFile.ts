import { configure } from '@testing-library/react-native';

import { dropTimers, setClock } from './phone/clock';
import { localBuildValues } from '@/sandbox/keys';

// A test runs in the build that its file names, as in `bills.quorel.test.tsx`, and otherwise in the default one.
const name = /\.([\w-]+)\.test\.tsx?$/.exec(expect.getState().testPath ?? '')?.[1] ?? 'kovalta';
const { default: build } = require(`@/builds/${name}`);
process.env.EXPO_PUBLIC_BUILD = JSON.stringify({ ...build, ...localBuildValues('.local') });

// A busy machine draws slowly.
configure({ asyncUtilTimeout: 10_000 });

// The app's timers and answers come when they come, between two steps of a test too. React need not warn of that.
beforeAll(() => void Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));

// An alert or a waiting page that one test has left open would stand before those of the next.
const mockResets: (() => void)[] = [];
jest.mock('@/core/live', () => ({
  liveValue(initial: unknown) {
    const value = jest.requireActual<typeof import('@/core/live')>('@/core/live').liveValue(initial);
    mockResets.push(() => value.set(initial));
    return value;
  },
}));
beforeEach(() => mockResets.forEach((reset) => reset()));

beforeEach(setClock);
afterEach(dropTimers);
