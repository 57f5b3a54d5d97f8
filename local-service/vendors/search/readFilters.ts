/*
 * Turns the text filters of a search request into one Condition that is tested against records. A
 * text is cut into tokens, then read from left to right by a small recursive parser whose closures
 * share one position, so a reader serves for one text and one call. `filters` uses the full
 * grammar, a numeric entry a single comparison, and a facet entry a pattern of its own. What
 * cannot be read ends in a 400 error that names the parameter.
 */
import {
  allOf,
  anyOf,
  compares,
  hasValue,
  isComparison,
  liesBetween,
  not,
  type Condition,
} from './conditions.ts';
import { searchError } from './errors.ts';

/** A `word` is a name or a value; in quotes even "AND" is one. */
type Token = { text: string; kind: 'word' | 'sign' };

/**
 * Quoted texts come first, so that signs inside them stay text, and `<=` comes before `<`, or it
 * would fall into two tokens. The last `\S` catches what nothing else takes, such as an unclosed
 * quote, so that it is refused and not skipped.
 */
const TOKEN = /"((?:[^"\\]|\\.)*)"|'((?:[^'\\]|\\.)*)'|(<=|>=|!=|[():<>=])|([^\s():<>=!"']+)|\S/g;
const KEYWORDS = ['AND', 'OR', 'NOT', 'TO'];
const NUMBER = /^-?\d+(\.\d+)?$/;

function tokensOf(source: string, parameter: string): Token[] {
  return Array.from(source.matchAll(TOKEN), ([whole, double, single, sign, bare]): Token => {
    const quoted = double ?? single;
    if (quoted !== undefined) return { text: quoted.replace(/\\(.)/g, '$1'), kind: 'word' };
    if (!sign && !bare) throw searchError(400, `${parameter}: Unexpected character ${whole}`);
    return { text: whole, kind: sign || KEYWORDS.includes(whole) ? 'sign' : 'word' };
  });
}

function readerOf(source: string, parameter: string) {
  const tokens = tokensOf(source, parameter);
  let place = 0;

  const unexpected = (expected: string) =>
    searchError(
      400,
      `${parameter}: Unexpected ${tokens[place]?.text ?? 'end'}, expected ${expected}`,
    );
  const takes = (sign: string): boolean => {
    const isNext = tokens[place]?.kind === 'sign' && tokens[place]?.text === sign;
    if (isNext) place += 1;
    return isNext;
  };
  const word = (what: string, form = /^/): string => {
    const token = tokens[place];
    if (token?.kind !== 'word' || !form.test(token.text)) throw unexpected(what);
    place += 1;
    return token.text;
  };
  const number = () => Number(word('a number', NUMBER));

  /** `calories <= 600`, `calories:300 TO 900` or, where texts may stand, `allergens:Milk`. */
  function clause(isNumeric: boolean): Condition {
    const attribute = word('an attribute');
    const sign = tokens[place]?.text ?? '';
    if (isComparison(sign) && takes(sign)) return compares(attribute, sign, number());
    if (!takes(':')) throw unexpected('":" or a comparison');
    // Looks one token past the value: in `calories:300 TO 900` the position is at 300 and TO comes
    // next. A numeric entry goes on to `number()` regardless, so `allergens:Milk` fails there.
    const isRange = tokens[place + 1]?.kind === 'sign' && tokens[place + 1]?.text === 'TO';
    if (!isRange && !isNumeric) return hasValue(attribute, word('a value'));
    const from = number();
    if (!takes('TO')) throw unexpected('TO');
    return liesBetween(attribute, from, number());
  }

  /** OR binds closer than AND, since filters are lists of alternatives that must all hold. */
  function everyPart(): Condition[] {
    const parts: Condition[] = [];
    do {
      // Each part is a list of conditions that must all hold. `a OR b AND c` gives [anyOf(a, b),
      // c]. `(a AND b) OR c` has to be refused, as flattening it would read a OR b OR c.
      const alternatives: Condition[][] = [];
      do alternatives.push(part());
      while (takes('OR'));
      // The vendor reads neither "(a AND b) OR c" nor a NOT before a bracket.
      if (alternatives.length > 1 && alternatives.some(({ length }) => length > 1)) {
        throw searchError(400, `${parameter}: (X AND Y) OR Z is not allowed, only (X OR Y) AND Z`);
      }
      parts.push(...(alternatives.length > 1 ? [anyOf(alternatives.flat())] : alternatives.flat()));
    } while (takes('AND'));
    return parts;
  }

  function part(): Condition[] {
    if (takes('NOT')) return [not(clause(false))];
    if (!takes('(')) return [clause(false)];
    const inside = everyPart();
    if (!takes(')')) throw unexpected('")"');
    return inside;
  }

  const whole = (condition: Condition): Condition => {
    // The condition has been read by now, so a token still left, such as `Prep` in
    // `categories:Easy Prep`, is an error.
    if (place < tokens.length) throw unexpected('the end');
    return condition;
  };
  return {
    filters: () => whole(allOf(tokens.length > 0 ? everyPart() : [])),
    comparison: () => whole(clause(true)),
  };
}

/** The parameter `filters`: clauses with AND, OR, NOT and brackets. */
export const readFilters = (source: string): Condition => readerOf(source, 'filters').filters();

/** A list whose entries must all hold; of a list within it, one. A text is a list with commas. */
function readList(given: unknown, parameter: string, read: (text: string) => Condition): Condition {
  const one = (entry: unknown): Condition => {
    if (typeof entry !== 'string') throw searchError(400, `${parameter}: Expected a text`);
    return read(entry);
  };
  const entries = typeof given === 'string' ? given.split(',').filter(Boolean) : (given ?? []);
  if (!Array.isArray(entries)) throw searchError(400, `${parameter}: Expected a list`);
  // An empty inner list is dropped, so it sets no condition.
  return allOf(
    entries
      .filter((entry) => !Array.isArray(entry) || entry.length > 0)
      .map((entry) => (Array.isArray(entry) ? anyOf(entry.map(one)) : one(entry))),
  );
}

export const readNumericFilters = (given: unknown): Condition =>
  readList(given, 'numericFilters', (text) => readerOf(text, 'numericFilters').comparison());

/** Entries such as "categories:Easy Prep", without quotes; "allergens:-Milk" excludes. */
export const readFacetFilters = (given: unknown): Condition =>
  readList(given, 'facetFilters', (text) => {
    // The name ends at the first colon, so the value may hold colons and spaces. `\-5` stands for
    // the value -5, not for an exclusion.
    const [, attribute, minus, value] = /^([^:]+):(-?)(.+)$/.exec(text) ?? [];
    if (!attribute || !value) throw searchError(400, `facetFilters: Cannot read "${text}"`);
    const condition = hasValue(attribute, value.replace(/^\\-/, '-'));
    return minus ? not(condition) : condition;
  });
