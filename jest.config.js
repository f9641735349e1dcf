const { passWithNoTests: _, ...preset } = require('jest-expo/jest-preset');
const [babel, babelOptions] = preset.transform['\\.[jt]sx?$'];

/** The app's own code, down to the sandbox platform; only the phone is stood in for. */
const app = {
  ...preset,
  displayName: 'app',
  restoreMocks: true,
  globalSetup: './tests/globalSetup.ts',
  setupFiles: [...preset.setupFiles, './tests/setup.js'],
  setupFilesAfterEnv: ['./tests/beforeEachFile.ts'],
  moduleNameMapper: {
    // These run as in a browser, on a store in memory.
    '/device/(\\w+)/(database|gestures|keyService|layer|push|secrets|updates|webPage)$':
      '<rootDir>/device/$1/$2.web',
    '/(browserBlobs|browserSql|network)$': '<rootDir>/tests/phone/$1.ts',
    '/device/\\w+/(backKey|contacts)$': '<rootDir>/tests/phone/$1.ts',
    '/device/\\w+/nfc$': '<rootDir>/simulatedReader/reader.ts',
    '/device/\\w+/location$': '<rootDir>/tests/phone/location.ts',
    '/device/\\w+/datePicker$': '<rootDir>/tests/phone/datePicker.tsx',
    '/device/\\w+/map$': '<rootDir>/tests/phone/map.tsx',
    '/device/\\w+/camera$': '<rootDir>/tests/phone/camera.tsx',
    '/device/\\w+/(ocr|pickers|qr)$': '<rootDir>/tests/phone/pickers.ts',
    '/device/\\w+/(capture|photos|share)$': '<rootDir>/tests/phone/pictures.ts',
    // The first pattern that fits counts, and the preset has one for every import that begins with "@/".
    ...preset.moduleNameMapper,
  },
  transform: {
    // As on a phone, a screen's code runs when it is first opened.
    '/app/screens\\.ts$': [
      babel,
      { ...babelOptions, presets: [[babelOptions.presets[0], { lazyImports: true }]] },
    ],
    ...preset.transform,
  },
  testPathIgnorePatterns: ['/node_modules/', '<rootDir>/(scripts|e2e|dist|android)/'],
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!', '(?!immer|@reduxjs|react-redux|@noble|'),
  ),
};

// A busy machine opens a database slowly, and takes its time to end a worker.
module.exports = { projects: [app], testTimeout: 30_000, workerGracefulExitTimeout: 15_000 };
