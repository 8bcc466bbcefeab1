const { transform, transformIgnorePatterns } = require('jest-expo/android/jest-preset');

// Packages that ship untranslated sources, beside those the preset knows.
const untranslated = ['uniwind', 'culori', 'lucide-static', 'react-native-.*'];

// The code under test is compiled as the app's is: with React Compiler, and with a working `import()`.
const sources = '\\.[jt]sx?$';
const [babelJest, { caller }] = transform[sources];
const compile = (isNodeModule) => [
  babelJest,
  {
    caller: { ...caller, supportsReactCompiler: true, isNodeModule },
    plugins: [require.resolve('./scripts/jest/importAsRequire')],
  },
];

module.exports = {
  preset: 'jest-expo/android',
  setupFiles: ['<rootDir>/scripts/jest/setupFiles.js'],
  setupFilesAfterEnv: ['<rootDir>/scripts/jest/setupTests.ts'],
  testMatch: ['<rootDir>/{libs,app,sandbox,scripts}/**/*.test.{ts,tsx}'],
  testPathIgnorePatterns: ['/node_modules/', '/dist/'],
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/.cache/'],
  transform: { [`/node_modules/.*${sources}`]: compile(true), [sources]: compile(false) },
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', `(?!(${untranslated.join('|')}|`),
  ),
  // The first test to reach an `import()` waits until that code is compiled, which takes seconds with a cold cache.
  testTimeout: 60_000,
  cacheDirectory: '<rootDir>/.cache/jest',
};
