import { chanceOf } from './chance.ts';
import { emoji, isEmoji } from './emoji.ts';
import { MIDDLE, round, type Place } from './place.ts';
import { table } from './table.ts';

/** Things whose emoji goes by another name. All others are found by their own: "banana". */
const THINGS: Readonly<Record<string, string>> = {
  box: 'package',
  cheese: 'cheese-wedge',
  coffee: 'hot-beverage',
  corn: 'ear-of-corn',
  delivery: 'delivery-truck',
  gift: 'wrapped-gift',
  heart: 'red-heart',
  honey: 'honey-pot',
  juice: 'beverage-box',
  kiwi: 'kiwi-fruit',
  leaf: 'maple-leaf',
  milk: 'glass-of-milk',
  party: 'party-popper',
  pepper: 'bell-pepper',
  salad: 'green-salad',
  tea: 'teacup-without-handle',
  wallet: 'purse',
  wine: 'wine-glass',
  yogurt: 'bowl-with-spoon',
};

const thingsOf = (name: string): string[] => {
  const things = name
    .toLowerCase()
    .split(/[^a-z]+/)
    .flatMap((word) => [THINGS[word] ?? word, word.replace(/s$/, ''), word.replace(/ies$/, 'y')]);
  return [...new Set(things)].filter(isEmoji);
};

const inFront = (thing: string, at: Place): string =>
  `<ellipse cx="${at.x}" cy="${round(at.y + at.size * 0.44)}" rx="${round(at.size * 0.46)}" ` +
  `ry="${round(at.size * 0.12)}" fill="url(#under)"/>${emoji(thing, at)}`;

/** The things behind the first one, side by side, the outer ones a little lower. */
const behind = (things: readonly string[]): string => {
  if (things.length === 1) {
    return emoji(things[0] ?? '', { x: MIDDLE + 130, y: MIDDLE - 100, size: 200 });
  }
  return things
    .map((thing, index) => {
      const step = index - (things.length - 1) / 2;
      const x = MIDDLE + (step * 300) / (things.length - 1);
      return emoji(thing, { x, y: MIDDLE - 100 + Math.abs(step) * 40, size: 200, turn: step * 14 });
    })
    .join('');
};

/** Things on a table, as the words of the name ask: the first in front, the others behind it. */
export function stillLife(name: string): string {
  const chance = chanceOf(name);
  const [first = chance.oneOf(['jar', 'package', 'canned-food']), ...others] = thingsOf(name);
  const isAlone = others.length === 0;
  return [
    table(chance),
    `<circle cx="${MIDDLE}" cy="${MIDDLE}" r="248" fill="#fffaf0" opacity=".62"/>`,
    behind(others),
    inFront(first, { x: MIDDLE, y: isAlone ? MIDDLE : MIDDLE + 60, size: isAlone ? 330 : 270 }),
  ].join('');
}
