type Values = Readonly<Record<string, string | number | null | undefined>>;

/**
 * Fills the "{{name}}" of a content text. While a name has no value there is no text: "Give $, get $"
 * is worse than silence.
 */
export function replaceVars(text: string | null | undefined, values: Values): string | undefined {
  let isWhole = true;
  const filled = text?.replace(/\{\{([^}]+)\}\}/g, (_, name: string) => {
    const value = Object.hasOwn(values, name) ? values[name] : undefined;
    if (value === undefined || value === null) isWhole = false;
    return String(value);
  });
  return isWhole ? filled : undefined;
}
