/** The same answer as the service may also write it: every number as a text, an empty table as a list. */
export const asTexts = <Answer>(answer: Answer): Answer =>
  JSON.parse(
    JSON.stringify(answer, (_name, value) => {
      if (typeof value === 'number') return String(value);
      const isEmpty = typeof value === 'object' && value && Object.keys(value).length === 0;
      return isEmpty ? [] : value;
    }),
  );
