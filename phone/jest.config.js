const [android, ios] = require('../jest.config').projects;

const onPhone = (displayName, unitTests, hasVendors) => {
  const [notTransformed, ...others] = unitTests.transformIgnorePatterns;
  return {
    ...unitTests,
    displayName,
    rootDir: `${__dirname}/..`,
    testMatch: ['<rootDir>/phone/*.test.tsx'],
    globals: { hasVendors },
    // Takes the `.native` files, as the bundler does.
    resolver: '<rootDir>/phone/resolver.js',
    setupFiles: [...unitTests.setupFiles, '<rootDir>/phone/mocks/setup.js'],
    transform: { '\\.mjs$': 'babel-jest' },
    transformIgnorePatterns: [
      notTransformed.replace('(?!(', '(?!(@fullstory|@?firebase|yoga-layout|'),
      ...others,
    ],
  };
};

/** The whole app with the phones' own faces of its services. */
module.exports = {
  projects: [
    onPhone('Android', android, true),
    onPhone('iOS', ios, true),
    onPhone('Android without settings', android, false),
  ],
};
