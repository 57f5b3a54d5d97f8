import { A_WHILE, createHand } from './hand';
import { readPage, type Facts, type Page } from './page';
import type { Purchase } from './purchase';

/** Numbers from 0 to 1: for the same seed the same ones. */
function randomFrom(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

/**
 * Presses at random. After each press, all that stood on the page has to stand still, and so has what was chosen
 * on earlier pages: but for what was pressed, and for what the page says can't stay.
 */
export async function walk(purchase: Purchase, seed: number, presses: number): Promise<void> {
  const { things, words = {}, follows, entries, pass } = purchase;
  const beginning = purchase.beginning?.join(' > ').split(' > ') ?? [];
  const hand = createHand(purchase, randomFrom(seed));
  const thingOf = (question: string) => things[question] ?? question;

  /** A thing has two values where the page contradicts itself. */
  function thingsOn({ answers, text }: Page): Facts {
    const found: Record<string, Set<string>> = {};
    const add = (thing: string, value: string) =>
      (found[thing] ??= new Set()).add(words[value] ?? value);
    for (const [question, answer] of Object.entries(answers)) {
      const isUnsettled = !!entries[question] && hand.typed?.thing === thingOf(question);
      if (!isUnsettled) add(thingOf(question), answer);
    }
    for (const pattern of purchase.told) {
      for (const [thing, value] of Object.entries(pattern.exec(text)?.groups ?? {})) {
        add(thing, value);
      }
    }
    return Object.fromEntries(
      Object.entries(found).map(([thing, values]) => [thing, [...values].join(' and ')]),
    );
  }

  let page = readPage();
  /** Each thing as it was last seen. */
  let seen = thingsOn(page);
  /** A thing, together with what it follows from. */
  const placeOf = (thing: string) =>
    [thing, ...(follows[thing] ?? []).map((other) => `${other}: ${seen[other]}`)].join(', ');

  type Memory = Readonly<Record<string, string | undefined>>;
  /** By `placeOf`: what was pressed, or gone on with. */
  let chosen: Memory = {};
  /** All that has stood on this page since it was opened. */
  let standing: Memory = {};
  let whenOpened = { seen, chosen };

  const hasGone = (value: string) =>
    purchase.farewells.some((pattern) => pattern.exec(page.text)?.slice(1).includes(value));

  const report: string[] = [];
  for (let count = 0; count < presses; count++) {
    const before = page;
    const stood = Object.fromEntries(
      Object.entries(thingsOn(before)).map(([thing, value]) => [placeOf(thing), value]),
    );
    standing = { ...standing, ...stood };
    for (const thing of Object.keys(thingsOn(before)).filter(purchase.isGiven)) {
      const place = placeOf(thing);
      chosen = { ...chosen, [place]: chosen[place] ?? stood[place] };
    }
    const offered = Object.entries(before.offers).map(
      ([question, offer]) => [question, placeOf(question), offer] as const,
    );

    const press = hand.next(page, seen, beginning[count]);
    const { typed } = hand;
    if (press.way === 'on') {
      const left = Object.fromEntries(Object.keys(standing).map((place) => [place, undefined]));
      chosen = {
        ...chosen,
        ...left,
        ...stood,
        ...(typed && { [placeOf(typed.thing)]: typed.text }),
      };
    } else if (press.way === 'back' && typed) {
      chosen = { ...chosen, [placeOf(typed.thing)]: undefined };
    } else if (press.way === 'away') ({ seen, chosen } = whenOpened);

    await press.act();
    await pass(press.pause ?? A_WHILE);
    page = readPage();
    report.push(`${before.title || 'Another page'}: ${press.name}`);
    const isSamePage = !press.way || page.title === before.title;
    if (!isSamePage) standing = {};
    // Another answer can take the field away, and what was typed in it.
    const isFieldThere = page.controls.some(
      ({ kind, question }) => kind === 'field' && thingOf(question) === hand.typed?.thing,
    );
    if (!isSamePage || !isFieldThere) hand.typed = undefined;

    const faults: string[] = [];
    const stands = thingsOn(page);
    seen = { ...seen, ...stands };
    for (const [thing, value] of Object.entries(stands)) {
      const place = placeOf(thing);
      const isPressed = thing === press.thing;
      const expected = isPressed ? (press.values ?? []) : [standing[place], chosen[place]];
      const known = expected.filter((each) => each !== undefined);
      if (isPressed) chosen = { ...chosen, [place]: value };
      if (known.length > 0 && !known.includes(value) && !known.some(hasGone)) {
        faults.push(`${thing}: ${value}, not ${known.join(' or ')}`);
      }
    }
    for (const [question, place, offer] of isSamePage ? offered : []) {
      const now = page.offers[question];
      if (now !== offer && place === placeOf(question)) {
        faults.push(`"${question}" offers ${now}, not ${offer}`);
      }
    }
    if (!isSamePage) whenOpened = { seen, chosen };
    if (faults.length > 0) {
      throw new Error(
        `The last press has changed more than it names.\n  ${report.join('\n  ')}\n` +
          `Now the page "${page.title}" reads\n  ${faults.join('\n  ')}`,
      );
    }
  }
}
