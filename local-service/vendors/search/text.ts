/** The words of a text without case and accents: "Bœuf braisé" is found by "boeuf braise". */
export const wordsIn = (text: string): string[] =>
  text
    .toLowerCase()
    .replaceAll('œ', 'oe')
    .normalize('NFD')
    .replace(/\p{Mark}/gu, '')
    .split(/[^\p{Letter}\p{Number}]+/u)
    .filter(Boolean);

/** Shorter words must be spelt right, or "pork" would find "port" and "corn" "born". */
const SHORTEST_WITH_TYPO = 5;

/** One letter too many, too few or wrong, or two that changed places. */
function isOneTypoApart(typed: string, word: string): boolean {
  let same = 0;
  while (same < typed.length && typed[same] === word[same]) same += 1;
  const [one, other] = [typed.slice(same), word.slice(same)];
  return (
    one.slice(1) === other.slice(1) ||
    one.slice(1) === other ||
    one === other.slice(1) ||
    (one[0] === other[1] && one[1] === other[0] && one.slice(2) === other.slice(2))
  );
}

const singular = (word: string): string => word.replace(/(?<=...)[sx]$/, '');

/** How a record fits the typed words. Less is better. */
export type Fit = { typos: number; attribute: number };

/**
 * Each typed word has to stand in one of the attributes, which are given as their words, the most
 * telling first. The last word may be unfinished.
 */
export function fitOf(typed: string[], attributes: string[][]): Fit | undefined {
  const fit = { typos: 0, attribute: 0 };
  for (const [place, wanted] of typed.entries()) {
    const isLast = place === typed.length - 1;
    const where = (fits: (word: string) => boolean) =>
      attributes.findIndex((words) => words.some(fits));
    const exactly = where(
      (word) => singular(word) === singular(wanted) || (isLast && word.startsWith(wanted)),
    );
    const found =
      exactly < 0 && wanted.length >= SHORTEST_WITH_TYPO
        ? where((word) => isOneTypoApart(wanted, word) || isOneTypoApart(wanted, singular(word)))
        : exactly;
    if (found < 0) return undefined;
    fit.typos += exactly < 0 ? 1 : 0;
    fit.attribute += found;
  }
  return fit;
}
