const PAUSE = 1_000;

/** As Expo calls the failure of a script that did not come. */
const NOT_FETCHED = 'AsyncRequireError';

/**
 * Code that a browser fetches in a script of its own, and that nobody can do without. What comes and
 * then throws is a mistake in the code: another try would not mend it.
 */
export async function importWithRetry<Code>(fetchCode: () => Promise<Code>): Promise<Code> {
  for (;;) {
    try {
      return await fetchCode();
    } catch (error) {
      if (!(error instanceof Error && error.name === NOT_FETCHED)) throw error;
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
    }
  }
}
