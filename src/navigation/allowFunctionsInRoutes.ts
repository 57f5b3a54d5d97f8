const { warn } = console;

/**
 * Some routes carry functions. While the app is developed or tested, the navigator warns that such a route can't
 * be stored, which ours never are. Any other warning is printed as ever.
 */
export function allowFunctionsInRoutes(): void {
  console.warn = (...words) => {
    if (!String(words[0]).startsWith('Non-serializable values')) warn(...words);
  };
}
