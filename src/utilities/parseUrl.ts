/** The address in its parts, or nothing when it can't be read. */
export function parseUrl(address = '', base?: string): URL | undefined {
  try {
    return new URL(address, base);
  } catch {
    return undefined;
  }
}
