/** The first key that holds exactly this value. */
export const getKeyByValue = (
  record: Readonly<Record<string, unknown>>,
  value: unknown,
): string | undefined => Object.keys(record).find((key) => record[key] === value);

const camelCase = (key: string): string => {
  const [first = '', ...others] = key.split('_');
  return first + others.map((piece) => piece.charAt(0).toUpperCase() + piece.slice(1)).join('');
};

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * A copy whose keys are written in camel case. Records inside lists are rewritten too, unless `deep`
 * is off; a record that stands by itself keeps its keys.
 */
export const formatObjectSnakeCaseToCamelCase = (
  record: Readonly<Record<string, unknown>> = {},
  deep = true,
): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(record).map(([key, value]) => [
      camelCase(key),
      deep && Array.isArray(value)
        ? value.map((item) => (isRecord(item) ? formatObjectSnakeCaseToCamelCase(item) : item))
        : value,
    ]),
  );
