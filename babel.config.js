module.exports = function (api) {
  api.cache(true);
  // The React compiler leaves out the components that it can't improve, and says nothing. In the
  // bundles of `npm test` it names them.
  const compiler = { panicThreshold: process.env.CI ? 'all_errors' : 'none' };
  return { presets: [['babel-preset-expo', { 'react-compiler': compiler }]] };
};
