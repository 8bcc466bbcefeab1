const { transformIgnorePatterns } = require('jest-expo/android/jest-preset');

// Packages that ship untranslated sources, beside those the preset knows.
const untranslated = ['uniwind', 'culori', 'lucide-static', 'react-native-.*'];

module.exports = {
  preset: 'jest-expo/android',
  setupFiles: ['<rootDir>/scripts/jest/setupFiles.js'],
  setupFilesAfterEnv: ['<rootDir>/scripts/jest/setupTests.ts'],
  testMatch: ['<rootDir>/{libs,app,sandbox,scripts}/**/*.test.{ts,tsx}'],
  testPathIgnorePatterns: ['/node_modules/', '/dist/'],
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/.cache/'],
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', `(?!(${untranslated.join('|')}|`),
  ),
  cacheDirectory: '<rootDir>/.cache/jest',
};
