/*
 * Returns the ground under the food as an SVG string, picked by name from `BEDS`. Apart from the
 * greens, which are rings of emoji, a bed is an uneven puddle with grains, strands or swirls on
 * top. Randomness comes from the `Chance` passed in, which hands out one fixed sequence for a
 * name, so an added or reordered draw changes what that name looks like.
 */
import type { Chance } from './chance.ts';
import { emoji } from './emoji.ts';
import { around, MIDDLE, ring, round } from './place.ts';

/** What lies under the food, in the middle of the plate. */
type Bed = (chance: Chance) => string;

/** A soft, uneven round shape, as a spoon leaves it. */
function puddle(radius: number, chance: Chance): string {
  const corners = Array.from({ length: 11 }, (_, index) =>
    around((360 / 11) * index, radius * chance.between(0.9, 1.07)),
  );
  // The corners are control points, not points on the outline: a curve ends halfway to the next
  // corner, so neighbours join without a kink. The modulo pairs corner 10 with corner 0, and the
  // path starts at that last halfway point, so it closes smoothly too.
  const curves = corners.map((corner, index) => {
    const next = corners[(index + 1) % corners.length] ?? corner;
    const halfway = `${round((corner.x + next.x) / 2)} ${round((corner.y + next.y) / 2)}`;
    return { halfway, curve: `Q${round(corner.x)} ${round(corner.y)} ${halfway}` };
  });
  return `M${curves.at(-1)?.halfway}${curves.map(({ curve }) => curve).join('')}Z`;
}

const many = (count: number, draw: (index: number) => string): string =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

const rice: Bed = (chance) => {
  const grains = many(190, () => {
    // The square root spreads the grains evenly over the area. A draw of 0.25 gives distance 81,
    // half of 162, and a quarter of the disc lies within half its radius; without the root they
    // would crowd in the middle.
    const { x, y } = around(chance.between(0, 360), 162 * Math.sqrt(chance.between(0, 1)));
    const colour = chance.oneOf(['#fffdf6', '#fffdf6', '#dfcda6', '#f7eed9']);
    return (
      `<rect x="-7" y="-3" width="14" height="6" rx="3" fill="${colour}" ` +
      `transform="translate(${round(x)} ${round(y)}) rotate(${round(chance.between(0, 180))})"/>`
    );
  });
  return `<path d="${puddle(174, chance)}" fill="#ecdcb6"/>${grains}`;
};

const noodles: Bed = (chance) => {
  const strands = many(26, (index) => {
    const { x, y } = around(chance.between(0, 360), chance.between(0, 40));
    // Widths run from 44 to 140 in steps of 8, and 26 strands go through them twice.
    const wide = 44 + (index % 13) * 8;
    const turn = round(chance.between(0, 180));
    return (
      `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${wide}" ry="${round(wide * 0.78)}" ` +
      `stroke="${chance.oneOf(['#f7d27a', '#f0c05a', '#fbe09a'])}" ` +
      `transform="rotate(${turn} ${MIDDLE} ${MIDDLE})"/>`
    );
  });
  return (
    `<path d="${puddle(166, chance)}" fill="#e3a945"/>` +
    `<g fill="none" stroke-width="9">${strands}</g>`
  );
};

const greens: Bed = (chance) => {
  const from = chance.between(0, 60);
  return [
    ...ring(7, { from, distance: 112, size: 152 }),
    ...ring(3, { from, distance: 40, size: 144 }),
  ]
    .map((at) => emoji('leafy-green', at))
    .join('');
};

const spread =
  (colour: string, light: string): Bed =>
  (chance) => {
    // A dash of four radii and a gap of two fall just short of the circumference. For radius 126
    // that is 504 + 252 = 756 of about 792, and the last 36 are a new dash that runs into the
    // first, so one long stroke with one gap remains.
    const swirls = [126, 86, 48].map(
      (radius) =>
        `<circle cx="${MIDDLE}" cy="${MIDDLE}" r="${radius}" ` +
        `stroke-dasharray="${radius * 4} ${radius * 2}" ` +
        `transform="rotate(${round(chance.between(0, 360))} ${MIDDLE} ${MIDDLE})"/>`,
    );
    return (
      `<path d="${puddle(172, chance)}" fill="${colour}"/>` +
      `<g fill="none" stroke="${light}" stroke-width="13" stroke-linecap="round" opacity=".75">` +
      `${swirls.join('')}</g>`
    );
  };

export const BEDS = {
  rice,
  noodles,
  greens,
  mash: spread('#f6dc9a', '#fdf0c8'),
  curry: spread('#e8893a', '#f8b56a'),
  tomato: spread('#d9492f', '#f07b58'),
  cream: spread('#f3e4c8', '#fffaf0'),
  pesto: spread('#8fae3f', '#b9cf6d'),
} satisfies Record<string, Bed>;

export type BedName = keyof typeof BEDS;
