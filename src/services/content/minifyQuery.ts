const LITERAL_OR_MARK_OR_SPACE = /("(?:[^"\\]|\\.)*")|\s*([^\w\s"])\s*|\s+/g;

/** A query text without the white space that says nothing. String literals stay as they are. */
export const minifyQuery = (text: string): string =>
  text
    .replace(
      LITERAL_OR_MARK_OR_SPACE,
      (_match, literal: string | undefined, mark: string | undefined) => literal ?? mark ?? ' ',
    )
    .trim();
