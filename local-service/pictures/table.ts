/*
 * Draws the ground of a picture as SVG text, on which a caller such as stillLife lays its own
 * shapes. The gradients stand first in that text and are found by id, so shapes added later to the
 * same SVG can fill with them, as stillLife does with "under". Chance picks the colours and the
 * turn of the cloth.
 */
import type { Chance } from './chance.ts';
import { MIDDLE, round, SIZE } from './place.ts';

const TABLES = [
  ['#f4c08a', '#eda868'],
  ['#e9a184', '#dd8767'],
  ['#f3d08b', '#ebbd67'],
  ['#c9c79a', '#b5b27e'],
  ['#f0c9b3', '#e6b196'],
  ['#d9a679', '#c98f5e'],
] as const;

const stops = (...all: readonly (readonly [number, string, number])[]): string =>
  all
    .map(
      ([offset, colour, opacity]) =>
        `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${opacity}"/>`,
    )
    .join('');

/** Light from the upper left, and the shadows of the plate and of the food. */
const SHADES =
  '<defs>' +
  `<radialGradient id="light" cx=".25" cy=".15" r="1.1">` +
  `${stops([0, '#fff', 0.38], [0.55, '#fff', 0], [1, '#5b2c0c', 0.2])}</radialGradient>` +
  `<radialGradient id="well" cx=".55" cy=".6">` +
  `${stops([0.82, '#4a2410', 0], [1, '#4a2410', 0.16])}</radialGradient>` +
  `<radialGradient id="under">${stops([0.5, '#3a1c0a', 0.3], [1, '#3a1c0a', 0])}</radialGradient>` +
  `<radialGradient id="round" cx=".4" cy=".35" r=".75">` +
  `${stops([0, '#fff', 0.2], [0.55, '#fff', 0], [0.56, '#4a2410', 0], [1, '#4a2410', 0.2])}</radialGradient>` +
  '</defs>';

/** A table in a warm colour, with a striped cloth, lit from the upper left. */
export const table = (chance: Chance): string => {
  const [ground, stripe] = chance.oneOf(TABLES);
  const turn = round(chance.between(-35, 35));
  // Unturned, the stripes run from y -120 to 720, past both edges of the 600 square, which leaves
  // length to spare for a turn of up to 35 degrees.
  const stripes = [-60, 0, 60, 120]
    .map((x) => `<rect x="${x}" y="-420" width="26" height="840" fill="${stripe}"/>`)
    .join('');
  // The light is painted last so that it falls on the stripes too.
  return (
    `${SHADES}<rect width="${SIZE}" height="${SIZE}" fill="${ground}"/>` +
    `<g transform="translate(${MIDDLE + 130} ${MIDDLE}) rotate(${turn})">${stripes}</g>` +
    `<rect width="${SIZE}" height="${SIZE}" fill="url(#light)"/>`
  );
};
