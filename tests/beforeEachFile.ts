import { configure } from '@testing-library/react-native';

import { localBuildValues } from '@/sandbox/keys';

// A test runs in the build that its file names, as in `bills.quorel.test.tsx`, and otherwise in the default one.
const name = /\.([\w-]+)\.test\.tsx?$/.exec(expect.getState().testPath ?? '')?.[1] ?? 'kovalta';
const { default: build } = require(`@/builds/${name}`);
process.env.EXPO_PUBLIC_BUILD = JSON.stringify({ ...build, ...localBuildValues('.local') });

// A busy machine draws slowly.
configure({ asyncUtilTimeout: 10_000 });
