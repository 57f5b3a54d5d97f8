type Values = Readonly<Record<string, string | number | null | undefined>>;

/** Fills the "{{name}}" of a content text. A name without a value shows nothing. */
export const replaceVars = (text: string | null | undefined, values: Values): string | undefined =>
  text?.replace(/\{\{([^}]+)\}\}/g, (_, name: string) =>
    Object.hasOwn(values, name) ? String(values[name] ?? '') : '',
  );
