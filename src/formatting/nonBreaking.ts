/** "May 6, 11:59 p.m." for a text that wraps: a line may end after a comma, and nowhere else in it. */
export const nonBreaking = (words: string): string => words.replace(/([^,]) /g, '$1\u00a0');
