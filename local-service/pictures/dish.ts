import { BEDS, type BedName } from './beds.ts';
import { chanceOf, type Chance } from './chance.ts';
import { emoji } from './emoji.ts';
import { MAINS, SIDES } from './foods.ts';
import { around, MIDDLE, ring, round, type Place } from './place.ts';
import { table } from './table.ts';

const PLATES = [
  { rim: '#fffdf8', line: '#eadfcd', well: '#f7f0e3' },
  { rim: '#fbf3e4', line: '#d98f5c', well: '#fffaf0' },
  { rim: '#3f6f73', line: '#7fa9a8', well: '#356064' },
  { rim: '#f2ede6', line: '#7f9a6c', well: '#fbf8f2' },
] as const;

const BED_WORDS: Readonly<Record<string, BedName>> = {
  curry: 'curry',
  masala: 'curry',
  pesto: 'pesto',
  rice: 'rice',
  risotto: 'rice',
  pilaf: 'rice',
  pasta: 'noodles',
  linguine: 'noodles',
  spaghetti: 'noodles',
  noodle: 'noodles',
  ramen: 'noodles',
  salad: 'greens',
  spinach: 'greens',
  kale: 'greens',
  greens: 'greens',
  mash: 'mash',
  polenta: 'mash',
  gnocchi: 'tomato',
  chili: 'tomato',
  tomato: 'tomato',
  creamy: 'cream',
  bowl: 'rice',
};

const plate = (chance: Chance): string => {
  const { rim, line, well } = chance.oneOf(PLATES);
  const circle = (radius: number, look: string) =>
    `<circle cx="${MIDDLE}" cy="${MIDDLE}" r="${radius}" ${look}/>`;
  return (
    `<ellipse cx="${MIDDLE + 8}" cy="${MIDDLE + 22}" rx="290" ry="286" fill="url(#shadow)"/>` +
    circle(264, `fill="${rim}"`) +
    circle(252, `fill="none" stroke="${line}" stroke-width="5"`) +
    circle(212, `fill="${well}"`) +
    circle(212, 'fill="url(#well)"')
  );
};

/** A part of the dish with the shadow that it throws on what lies under it. */
const laid = (drawing: string, { x, y, size }: Place): string =>
  `<ellipse cx="${round(x + size * 0.03)}" cy="${round(y + size * 0.1)}" ` +
  `rx="${round(size * 0.46)}" ry="${round(size * 0.42)}" fill="url(#under)"/>${drawing}`;

const mainPlaces = (pieces: number, chance: Chance): Place[] => {
  if (pieces === 1) return [{ x: MIDDLE, y: MIDDLE, size: 255, turn: chance.between(-14, 14) }];
  const size = { 2: 190, 3: 168 }[pieces] ?? 144;
  return ring(pieces, { from: chance.between(0, 360), distance: size * 0.42, size }).map(
    (at, index) => ({ ...at, turn: index * 24 - 20 }),
  );
};

/** The values whose key stands among the words, in the order of the table. */
const named = <Value>(words: ReadonlySet<string>, values: Readonly<Record<string, Value>>) =>
  Object.keys(values).filter((key) => words.has(key));

/** "potatoes" also counts as "potato", and "tacos" as itself. */
const wordsOf = (name: string): ReadonlySet<string> =>
  new Set(
    name
      .toLowerCase()
      .split(/[^a-z]+/)
      .flatMap((word) => [word, word.replace(/s$/, ''), word.replace(/es$/, '')]),
  );

const mainFood = (word: string, chance: Chance): string => {
  const main = MAINS[word];
  if (!main) return '';
  return mainPlaces(main.pieces, chance)
    .map((at) => laid(main.draw(at), at))
    .join('');
};

const bed = (word: string, chance: Chance): string => {
  const name = BED_WORDS[word];
  return name ? BEDS[name](chance) : '';
};

const FRESH = ['tomato', 'broccoli', 'carrot', 'lemon', 'pepper', 'pea', 'lime'] as const;

const sidesAround = (words: readonly string[], from: number, chance: Chance): string =>
  ring(words.length * 2, { from, distance: 146, size: 112 })
    .map((at, index) => {
      const placed = { ...at, turn: chance.between(-40, 40) };
      const draw = SIDES[words[index % words.length] ?? ''];
      return draw ? laid(draw(placed), placed) : '';
    })
    .join('');

/** A dish on its plate. The words of its name say what lies on it, chance does the rest. */
export function dish(name: string): string {
  const words = wordsOf(name);
  const chance = chanceOf(name);
  const from = chance.between(0, 360);

  const under = named(words, BED_WORDS)[0] ?? chance.oneOf(['rice', 'greens', 'mash', 'greens']);
  const main =
    named(words, MAINS)[0] ?? chance.oneOf(['chicken', 'salmon', 'steak', 'shrimp', 'tofu']);
  const sides = new Set([...named(words, SIDES), chance.oneOf(FRESH), chance.oneOf(FRESH)]);
  sides.delete(main);

  return [
    table(chance),
    plate(chance),
    bed(under, chance),
    sidesAround([...sides].slice(0, 3), from, chance),
    mainFood(main, chance),
    emoji('herb', { ...around(from, 30), size: 78, turn: chance.between(-60, 60) }),
  ].join('');
}

/** A plate with nothing on it but what the name says, from close by. */
export function plainDish(name: string): string {
  const words = wordsOf(name);
  const chance = chanceOf(name);
  const [under = ''] = named(words, BED_WORDS);
  const [main = ''] = named(words, MAINS);
  const closer = `translate(${MIDDLE} ${MIDDLE}) scale(1.4) translate(${-MIDDLE} ${-MIDDLE})`;
  const food = `${bed(under, chance)}${mainFood(main, chance)}`;
  return `${table(chance)}<g transform="${closer}">${plate(chance)}${food}</g>`;
}
