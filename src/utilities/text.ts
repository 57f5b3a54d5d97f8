export const trim = (text = ''): string => text.trim();

/** The service and the content write a code in different cases. Nothing is the same as no code. */
export const isSameCode = (one?: string | null, other?: string | null): boolean =>
  !!one && one.toLowerCase() === other?.toLowerCase();

type Id = number | string | null | undefined;

/**
 * One call writes an identifier as a number, and another as a text. Two that are missing are the same:
 * a guest has no plan, and if that counted as a change, the prices would be read again and again.
 */
export const isSameId = (one: Id, other: Id): boolean => String(one) === String(other);

/** A street line as house number and name: "123 5th Avenue" is 123 and "5th Avenue". */
export function splitNumberAndString(line = ''): [string | undefined, string | undefined] {
  const [, number, name = ''] = /^\s*(\d+)?(.*)$/s.exec(line) ?? [];
  return [number, name.trim() || undefined];
}
