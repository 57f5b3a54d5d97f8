import type { Chance } from '../chance.ts';
import {
  fill,
  laid,
  line,
  lump,
  moved,
  oval,
  piece,
  pointAt,
  specks,
  times,
  type Piece,
} from './shapes.ts';

/** One step of plating a dish. Later layers lie on earlier ones. */
export type Layer = (chance: Chance) => string;

/** A round part of the plate, whose middle is 0,0. */
export type Zone = readonly [x: number, y: number, radius: number];

/** The part that lies towards an hour of the clock. */
export function at(hour: number, radius = 75, distance = 118): Zone {
  const { x, y } = pointAt(hour * 30 - 90, distance);
  return [x, y, radius];
}
export const middle = (radius: number): Zone => [0, 0, radius];
export const ALL = middle(165);

/** Pieces all over a zone, from its edge inwards. With a `turn` they lie roughly side by side. */
export const heap =
  (
    bit: Piece,
    count: number,
    [x, y, radius]: Zone = ALL,
    { turn, scale = 1 }: { turn?: number; scale?: number } = {},
  ): Layer =>
  (chance) => {
    const from = chance.between(0, 360);
    return times(count, (index) => {
      // Each a golden angle further and a little further in: even, but never in rows.
      const spot = pointAt(
        from + index * 137.5 + chance.between(-9, 9),
        radius * Math.sqrt(1 - (index + 0.5) / count),
      );
      const angle = turn === undefined ? chance.between(0, 360) : turn + chance.between(-16, 16);
      return laid(bit, x + spot.x, y + spot.y, angle, scale * chance.between(0.9, 1.1));
    });
  };

export const one =
  (bit: Piece, x = 0, y = 0, turn = 0, scale = 1): Layer =>
  () =>
    laid(bit, x, y, turn, scale);

type Point = readonly [x: number, y: number];

/** Pieces from one point to another, each leaning on the one before. */
export const row =
  (bit: Piece, count: number, [x, y]: Point, [toX, toY]: Point, turn: number, scale = 1): Layer =>
  (chance) =>
    times(count, (index) => {
      const share = index / (count - 1);
      return laid(
        bit,
        x + (toX - x) * share,
        y + (toY - y) * share,
        turn + chance.between(-4, 4),
        scale,
      );
    });

/** Pieces in a circle, each pointing outwards. */
export const circle =
  (bit: Piece, count: number, distance: number, scale = 1): Layer =>
  () =>
    times(count, (index) => {
      const angle = (360 / count) * index - 70;
      const { x, y } = pointAt(angle, distance);
      return laid(bit, x, y, angle, scale);
    });

/** A colour, with a darker and a lighter shade of it. */
export type Shades = readonly [colour: string, dark: string, light: string];

export const SHADES = {
  brown: ['#6b3418', '#4a200c', '#96562c'],
  broth: ['#ecc15c', '#d6a038', '#f8dc90'],
  cheese: ['#f6c244', '#dd9c22', '#fde08a'],
  chili: ['#9c3419', '#73220e', '#c0522a'],
  cranberry: ['#961430', '#6d0b20', '#c43a52'],
  cream: ['#fffaf0', '#e8dcc4', '#ffffff'],
  curry: ['#e5762a', '#c25616', '#f6a45c'],
  golden: ['#ebb032', '#cc8c1a', '#f8d26c'],
  hummus: ['#e9cd96', '#c9a665', '#f6e4bc'],
  mash: ['#f9e5ac', '#e3c37a', '#fff6d8'],
  pepper: ['#d9b582', '#b98e56', '#eed6ae'],
  pea: ['#d9b64e', '#b8932e', '#ecd27c'],
  spinach: ['#4a7a2a', '#335c1b', '#70a046'],
  squash: ['#f39a26', '#d97a12', '#fbbd5c'],
  tomato: ['#d13f22', '#a82a14', '#ec6a40'],
} as const satisfies Record<string, Shades>;

const swirl = (radius: number, colour: string, width: number) =>
  line(
    times(3, (index) => {
      const size = radius * (0.72 - index * 0.22);
      const [from, to] = [pointAt(index * 130, size), pointAt(index * 130 + 200, size)];
      return `M${from.x} ${from.y}A${size} ${size} 0 1 1 ${to.x} ${to.y}`;
    }),
    colour,
    width,
    0.6,
  );

/** Sauce, mash or cream, as it comes off the spoon. */
export const spoonful = ([colour, dark, light]: Shades, [x, y, radius]: Zone): Layer =>
  one(
    piece(
      lump(radius, radius, 0.08),
      colour,
      dark,
      moved(swirl(radius, dark, radius / 16), 2, 4),
      swirl(radius, light, radius / 11),
    ),
    x,
    y,
  );

/** What fills a bowl or a pan to its wall. */
export const soup =
  ([colour, dark, light]: Shades): Layer =>
  () =>
    fill(oval(204), dark) +
    fill(oval(197), colour) +
    specks(46, 180, 180, light, 7, 3) +
    specks(40, 184, 184, dark, 4, 2);

/** Sauce in a small bowl of its own. */
export const dip =
  (shades: Shades, x: number, y: number): Layer =>
  (chance) =>
    laid(piece(oval(54), '#fffdf8', '#d9cdb8'), x, y) + spoonful(shades, [x, y, 43])(chance);

export const drizzle =
  (colour: string, [x, y, radius]: Zone): Layer =>
  () =>
    moved(
      line('M-90-30Q-70 70-52 10T-18-10T16 12T50-8T88 24', colour, 600 / radius, 0.92),
      x,
      y,
      -24,
      radius / 100,
    );

const grains =
  (bed: string, shadow: string, grain: string, long: number) =>
  ([x, y, radius]: Zone = middle(192)): Layer => {
    const count = Math.round((radius * radius) / 70);
    const strewn = (colour: string) =>
      specks(count, radius * 0.94, radius * 0.94, colour, 5.5, long);
    return one(
      piece(lump(radius, radius, 0.04, 17), bed, shadow, strewn(shadow), strewn(grain)),
      x,
      y,
    );
  };

export const rice = grains('#f3ead4', '#dfd0ae', '#fffef9', 9);
export const friedRice = grains('#dfb672', '#bf9048', '#f5dba4', 9);
export const risotto = grains('#efdca6', '#dcc180', '#fcf2d0', 6);
export const quinoa = grains('#dcbf8a', '#a9773f', '#f6e6c0', 0.1);

/** A nest of long pasta. */
export const noodles =
  ([colour, dark, light]: Shades, width = 7, radius = 175): Layer =>
  (chance) =>
    fill(lump(radius * 0.92), dark) +
    times(Math.round(520 / width), (index) => {
      const size = radius * chance.between(0.3, index % 3 ? 0.62 : 0.9);
      const spot = pointAt(chance.between(0, 360), radius - size);
      const strand = `M${Math.round(-size)} 0A${Math.round(size)} ${Math.round(size * 0.85)} 0 0 1 ${Math.round(size * 0.85)} ${Math.round(-size * 0.3)}`;
      return moved(
        line(strand, dark, width + 3) + line(strand, index % 2 ? colour : light, width),
        spot.x,
        spot.y,
        chance.between(0, 360),
      );
    });

export const pizzaBase: Layer = (chance) =>
  laid(
    piece(
      lump(226, 226, 0.02, 17),
      '#e9b866',
      '#c48a38',
      line(oval(208), '#f5d592', 14, 0.8),
      times(17, (index) =>
        moved(
          moved(fill(oval(5, 11), '#96541e', 0.55), 208, 0),
          0,
          0,
          index * 21 + chance.between(0, 14),
        ),
      ),
    ),
    0,
    0,
  ) +
  fill(lump(190, 190, 0.03, 17), SHADES.tomato[0]) +
  specks(60, 176, 176, SHADES.tomato[1], 6, 4);

export const pizzaCuts: Layer = () =>
  times(3, (index) => moved(line('M-222 0H222', '#6b3418', 2.5, 0.5), 0, 0, index * 60 + 12));
