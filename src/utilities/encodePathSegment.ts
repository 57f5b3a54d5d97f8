/**
 * Text from outside as one segment of a path. "." and ".." would move along the path, encoded or not,
 * so their dots are encoded twice: the service then finds nothing of that name.
 */
export const encodePathSegment = (text: string | number): string =>
  encodeURIComponent(text).replace(/^\.{1,2}$/, (dots) => '%252E'.repeat(dots.length));
