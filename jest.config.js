// Modern JavaScript that Jest can't read as it is published. Babel turns it into what Jest knows.
const TO_TRANSFORM = [
  '((jest-)?react-native|@react-native(-community)?)',
  '@react-navigation',
  'react-navigation',
  '@?expo',
  '@gorhom',
  '@date-fns',
  'date-fns',
  '@?algolia',
  '@shopify',
  'react-redux',
  'redux',
];

const project = (platform, testMatch) => ({
  preset: `jest-expo/${platform}`,
  testMatch,
  testEnvironment: '<rootDir>/jest/environment.js',
  resolver: '<rootDir>/jest/resolver.js',
  setupFiles: [
    'react-native-gesture-handler/jestSetup',
    '<rootDir>/jest/hermes.js',
    '<rootDir>/jest/setup.js',
  ],
  transformIgnorePatterns: [
    `/node_modules/(?!(${TO_TRANSFORM.join('|')}))`,
    '/node_modules/react-native-reanimated/plugin/',
    '/node_modules/@react-native/babel-preset/',
  ],
  moduleNameMapper: {
    '^lucide-react-native/icons/(.*)$':
      '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
  },
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/android/', '<rootDir>/ios/'],
});

/**
 * Tests run as on an Android phone. What differs on an iPhone is tested in files named
 * `….ios.test.ts`.
 */
module.exports = {
  // The first test of a file loads the modules too, which takes long on a busy machine.
  testTimeout: 20_000,
  projects: [
    project('android', ['<rootDir>/src/**/!(*.ios).test.{ts,tsx}']),
    project('ios', ['<rootDir>/src/**/*.ios.test.{ts,tsx}']),
  ],
};
