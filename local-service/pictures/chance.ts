/** Chance that falls the same way every time for the same name. */
export type Chance = {
  /** A number from `from` up to `to`. */
  between(from: number, to: number): number;
  oneOf<Items extends readonly [unknown, ...unknown[]]>(items: Items): Items[number];
};

export function chanceOf(name: string): Chance {
  let state = 2166136261;
  for (const character of name) {
    state = Math.imul(state ^ (character.codePointAt(0) ?? 0), 16777619);
  }
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  return {
    between: (from, to) => from + next() * (to - from),
    oneOf: (items) => items[Math.floor(next() * items.length)] ?? items[0],
  };
}
