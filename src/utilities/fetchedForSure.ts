const PAUSE = 1_000;

/** Code that a browser fetches in a script of its own, and that nobody can do without. */
export async function fetchedForSure<Code>(fetchCode: () => Promise<Code>): Promise<Code> {
  for (;;) {
    try {
      return await fetchCode();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
    }
  }
}
