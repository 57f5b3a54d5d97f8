const { warn } = console;

/**
 * For tests whose route carries functions. The navigator warns that such a route can't be stored, which ours
 * never are. Any other warning is printed as ever.
 */
export const allowFunctionsInRoutes = () =>
  jest.spyOn(console, 'warn').mockImplementation((...words) => {
    if (!String(words[0]).startsWith('Non-serializable values')) warn(...words);
  });
