/**
 * Whether what was learnt then still counts. Not if that lies in the future: the phone's clock was set
 * back, and would keep it fresh for as long.
 */
export function isFresh(since: number | undefined, lifetime: number): boolean {
  const age = Date.now() - (since ?? -Infinity);
  return age >= 0 && age <= lifetime;
}
