/** "H2J 2K8", however it was typed, and never broken over two lines. Requests carry what was typed. */
export const formatPostalCode = (code = ''): string =>
  code
    .trim()
    .toUpperCase()
    .replace(/^([A-Z]\d[A-Z])\s?(\d[A-Z]\d)$/, '$1\u00a0$2');
