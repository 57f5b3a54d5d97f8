const LITERAL_OR_SPACE = /("(?:[^"\\]|\\.)*")|\s+/g;

const isNameCharacter = (character: string | undefined): boolean => /^\w$/.test(character ?? '');

/** A query text without the white space that says nothing. String literals stay as they are. */
export const minifyQuery = (text: string): string =>
  text.replace(LITERAL_OR_SPACE, (match: string, literal: string | undefined, at: number) => {
    if (literal !== undefined) return literal;
    return isNameCharacter(text[at - 1]) && isNameCharacter(text[at + match.length]) ? ' ' : '';
  });
