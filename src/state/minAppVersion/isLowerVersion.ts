/**
 * Decides whether one dotted version comes before another, and throws if either is not made of
 * digits with single dots between them.
 */
const partsOf = (version: unknown): number[] => {
  if (typeof version !== 'string' || !/^\d+(\.\d+)*$/.test(version)) {
    throw new Error(`Not a version: ${String(version)}`);
  }
  return version.split('.').map(Number);
};

/** Compares dotted versions part by part, as numbers: 2.9 is lower than 2.10. */
export function isLowerVersion(version: string, than: string): boolean {
  const left = partsOf(version);
  const right = partsOf(than);
  for (let i = 0; i < Math.max(left.length, right.length); i++) {
    // A missing part counts as 0, so 2.1 equals 2.1.0.
    const difference = (left[i] ?? 0) - (right[i] ?? 0);
    if (difference !== 0) return difference < 0;
  }
  return false;
}
