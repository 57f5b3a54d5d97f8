jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

jest.mock('react-native-worklets', () => ({
  ...jest.requireActual('react-native-worklets'),
  getUIRuntimeHolder: () => ({}),
}));

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock('@gorhom/bottom-sheet', () => jest.requireActual('./bottomSheet'));

// The browser has a script of its own for it, and that is nothing that Jest can fetch.
jest.mock('../src/services/identity/fetchProvider', () => ({
  fetchProvider: async () => jest.requireActual('../src/services/identity/provider').provider,
}));

// Node's own says which language this computer speaks.
Object.defineProperty(navigator, 'languages', { value: ['en-CA'], configurable: true });

// The service of a test is behind by an answer, not by seconds.
jest.mock('../src/state/lags', () => ({
  ...jest.requireActual('../src/state/lags'),
  USUAL_LAG: 100,
}));

// Only tests that draw something pay for what drawing needs.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  // Before the library's own clean-up, which first lets time pass: what still moves on the screen would
  // then change it outside of the test.
  if (!process.env.RNTL_SKIP_AUTO_CLEANUP) global.afterEach(library.cleanup);
  // A second, the usual patience, is too short on a machine that runs everything at once.
  library.configure({ asyncUtilTimeout: 5000 });
  jest.requireActual('react-native-reanimated').setUpTests();
  return library;
});

for (const [name, value] of Object.entries(global.network)) {
  Object.defineProperty(global, name, { value, writable: true, configurable: true });
}
delete global.network;
