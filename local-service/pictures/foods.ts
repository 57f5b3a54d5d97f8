/*
 * Maps food words to functions that draw the food at a given `Place`. A drawing is either an emoji
 * looked up by name or SVG of our own, whose markup is put together once at load and then only
 * wrapped in a transform. `fillet`, `slices` and `scattered` build that markup around 0,0, and
 * `own` brings it to the wanted size. `MAINS` and `SIDES` at the end share these functions, so
 * changing one drawing changes it for several words.
 */
import { emoji } from './emoji.ts';
import { round, type Place } from './place.ts';

type Draw = (at: Place) => string;

/**
 * The name is looked up when drawing, not at load: a misspelt one raises no error but leaves an
 * empty spot in the picture.
 */
const named =
  (name: string): Draw =>
  (at) =>
    emoji(name, at);

/** A drawing of our own, 100 across, for food that has no emoji or only a raw one. */
const own =
  (drawing: string): Draw =>
  ({ x, y, size, turn = 0 }) =>
    `<g transform="translate(${round(x)} ${round(y)}) rotate(${round(turn)}) ` +
    `scale(${round(size / 100)})">${drawing}</g>`;

/**
 * The seared shape comes first and reaches lower than the flesh painted over it, so a browned rim
 * stays visible underneath. The four light strokes lie on top as the flakes.
 */
const fillet = (flesh: string, light: string, seared: string) =>
  own(
    `<path d="M-47-8C-40-28 26-34 44-16 54-4 46 20 22 24-6 29-44 24-47-8Z" fill="${seared}"/>` +
      `<path d="M-44-11C-36-28 26-33 42-17 50-6 42 14 20 18-6 23-42 18-44-11Z" fill="${flesh}"/>` +
      `<g fill="none" stroke="${light}" stroke-width="3.4" stroke-linecap="round">` +
      '<path d="M-30-17q10 12 2 27M-14-21q11 14 3 34M3-23q11 14 3 36M20-21q10 12 3 30"/></g>',
  );
const pinkFish = fillet('#f58d6e', '#fcc9b5', '#c9613f');
const whiteFish = fillet('#fbf3e2', '#eadcc0', '#d9a860');

/**
 * Five slices stand 16 apart but are 22 wide, so each covers part of the one to its left. The
 * shift of |x| / 8 lowers the outer ones: 4 at x = 32, 2 at 16 and 0 in the middle, which bends
 * the row into a slight arch.
 */
const slices = (crust: string, flesh: string, heart: string) =>
  own(
    [-32, -16, 0, 16, 32]
      .map(
        (x) =>
          `<g transform="translate(${x} ${Math.abs(x) / 8}) rotate(12)">` +
          `<rect x="-11" y="-25" width="22" height="50" rx="10" fill="${crust}"/>` +
          `<rect x="-7" y="-21" width="15" height="42" rx="7" fill="${flesh}"/>` +
          `<rect x="-4" y="-15" width="9" height="30" rx="4.5" fill="${heart}"/></g>`,
      )
      .join(''),
  );
const beef = slices('#6f3b26', '#c8574f', '#e58278');
const pork = slices('#a5602f', '#e9b89a', '#f4d2bd');

/**
 * Places are x, y and a turn in degrees. The turn is applied before the move, so a piece spins
 * around its own 0,0 and stays where it was put. Later places are painted over earlier ones.
 */
const scattered = (piece: string, places: readonly (readonly [number, number, number])[]) =>
  own(
    places
      .map(([x, y, turn]) => `<g transform="translate(${x} ${y}) rotate(${turn})">${piece}</g>`)
      .join(''),
  );

/**
 * The brown block reaches down to 17 and the pale one over it only to 11, which leaves 6 of brown
 * as the side of the cube.
 */
const tofu = scattered(
  '<rect x="-17" y="-15" width="34" height="32" rx="6" fill="#c98a3c"/>' +
    '<rect x="-17" y="-17" width="34" height="28" rx="6" fill="#f6dfae"/>' +
    '<path d="M-11-10h14M-6-3h16" stroke="#e0b56a" stroke-width="3.5" stroke-linecap="round"/>',
  [
    [-24, -14, -8],
    [20, -20, 14],
    [-4, 18, 5],
    [34, 16, -12],
  ],
);

const minced = scattered(
  '<ellipse rx="10" ry="8" fill="#7d4a30"/><ellipse cx="-2" cy="-2" rx="7" ry="5" fill="#a8684a"/>',
  Array.from({ length: 34 }, (_, index) => {
    // Each crumb a golden angle further and a little further out: even, but never in rows.
    const angle = index * 2.4;
    // The root keeps the crumbs equally dense from the middle outwards. The last one, index 33,
    // lies about 42.5 out; with its own half-width of 10 the heap comes to roughly the 100 across
    // that `own` counts on. A larger count needs a smaller factor.
    const distance = 7.4 * Math.sqrt(index);
    return [
      round(Math.cos(angle) * distance),
      round(Math.sin(angle) * distance * 0.85),
      index * 40,
    ] as const;
  }),
);

/**
 * The pale oval is 4 smaller all round than the purple one, and that difference is the skin.
 */
const eggplant = scattered(
  '<ellipse rx="24" ry="21" fill="#5d2f86"/><ellipse rx="20" ry="17" fill="#f0dcae"/>' +
    '<path d="M-9-5l3 2M3-8l2 3M8 3l-3 2M-4 6l3-2" stroke="#b98b4e" stroke-width="3" stroke-linecap="round"/>',
  [
    [-20, -12, 10],
    [22, -8, 40],
    [0, 20, 80],
  ],
);

/**
 * The light strip covers only the left 6 of the 10 units, so the rest reads as the shaded side.
 */
const fries = scattered(
  '<rect x="-5" y="-36" width="10" height="72" rx="3" fill="#e2a02e"/>' +
    '<rect x="-5" y="-36" width="6" height="72" rx="3" fill="#fbd265"/>',
  [
    [-24, 4, -24],
    [18, 2, 30],
    [-8, 0, -8],
    [26, 8, 62],
    [-14, 12, 48],
    [8, -4, 10],
    [0, 6, -50],
  ],
);

/**
 * `draw` gives one piece at one place; whoever lays the plate has to call it `pieces` times with
 * different places.
 */
export type Main = {
  draw: Draw;
  /** How many of them lie on a plate. */
  pieces: number;
};

/** What a dish is about. Where its name holds two of these words, the upper one wins. */
export const MAINS: Readonly<Record<string, Main>> = {
  tacos: { draw: named('taco'), pieces: 3 },
  burrito: { draw: named('burrito'), pieces: 2 },
  burger: { draw: named('hamburger'), pieces: 1 },
  sandwich: { draw: named('sandwich'), pieces: 2 },
  pita: { draw: named('stuffed-flatbread'), pieces: 2 },
  pizza: { draw: named('pizza'), pieces: 3 },
  dumpling: { draw: named('dumpling'), pieces: 4 },
  pancake: { draw: named('pancakes'), pieces: 1 },
  falafel: { draw: named('falafel'), pieces: 3 },
  ground: { draw: minced, pieces: 1 },
  salmon: { draw: pinkFish, pieces: 2 },
  trout: { draw: pinkFish, pieces: 2 },
  cod: { draw: whiteFish, pieces: 2 },
  haddock: { draw: whiteFish, pieces: 2 },
  fish: { draw: whiteFish, pieces: 2 },
  shrimp: { draw: named('fried-shrimp'), pieces: 4 },
  chicken: { draw: named('poultry-leg'), pieces: 2 },
  turkey: { draw: named('poultry-leg'), pieces: 2 },
  duck: { draw: named('poultry-leg'), pieces: 2 },
  steak: { draw: beef, pieces: 1 },
  beef: { draw: beef, pieces: 1 },
  pork: { draw: pork, pieces: 1 },
  lamb: { draw: named('meat-on-bone'), pieces: 2 },
  bacon: { draw: named('bacon'), pieces: 2 },
  tofu: { draw: tofu, pieces: 2 },
  egg: { draw: named('egg'), pieces: 3 },
  lentil: { draw: named('beans'), pieces: 2 },
  bean: { draw: named('beans'), pieces: 2 },
  chickpea: { draw: named('falafel'), pieces: 2 },
  eggplant: { draw: eggplant, pieces: 2 },
  mushroom: { draw: named('brown-mushroom'), pieces: 4 },
};

/** What lies beside it. */
export const SIDES: Readonly<Record<string, Draw>> = {
  avocado: named('avocado'),
  broccoli: named('broccoli'),
  carrot: named('carrot'),
  cheese: named('cheese-wedge'),
  chili: named('hot-pepper'),
  coconut: named('coconut'),
  corn: named('ear-of-corn'),
  cucumber: named('cucumber'),
  eggplant,
  fries,
  frites: fries,
  garlic: named('garlic'),
  ginger: named('ginger-root'),
  lemon: named('lemon'),
  lime: named('lime'),
  mango: named('mango'),
  mushroom: named('brown-mushroom'),
  naan: named('flatbread'),
  olive: named('olive'),
  onion: named('onion'),
  orange: named('tangerine'),
  peach: named('peach'),
  peanut: named('peanuts'),
  pea: named('pea-pod'),
  pepper: named('bell-pepper'),
  pineapple: named('pineapple'),
  potato: named('potato'),
  yam: named('roasted-sweet-potato'),
  tomato: named('tomato'),
};
