/*
 * Draws what the food lies on, from the shadow upwards: every shape covers part of the one before,
 * and what stays uncovered becomes the rim. Only the plate and the bowl use the chance they are
 * given, to choose their colours; the others look the same each time.
 */
import type { Chance } from '../chance.ts';
import { box, fill, line, moved, oval } from './shapes.ts';

/** What a dish is served in or on, drawn around 0,0. */
export type Vessel = (chance: Chance) => string;

/**
 * A wide, faint shadow further off and a darker one close by together look soft at the edge. It
 * has to come first, or it would darken the vessel.
 */
const shadow = (outline: string) =>
  moved(fill(outline, '#4a2410', 0.12), 9, 16, 0, 1.02) +
  moved(fill(outline, '#4a2410', 0.2), 4, 8);

const dish = (rim: string, band: string, well: string, inside: number) =>
  shadow(oval(252)) +
  fill(oval(252), rim) +
  line(oval(243), band, 4) +
  fill(oval(inside), well) +
  fill(oval(inside), 'url(#well)');

export const plate: Vessel = (chance) =>
  dish('#fffdf8', chance.oneOf(['#eadfcd', '#d98f5c', '#7f9a6c', '#5f8f94']), '#f8f2e6', 214);

export const darkPlate: Vessel = () => dish('#3f6f73', '#7fa9a8', '#356064', 214);

/**
 * One choice picks rim, band and well together, so colours of different bowls never mix.
 */
export const bowl: Vessel = (chance) => {
  const [rim, band, well] = chance.oneOf([
    ['#2f5f66', '#6f9fa2', '#244c52'],
    ['#fffdf8', '#d9c8ac', '#ebe0cc'],
    ['#3d4a6b', '#8794b5', '#2e3954'],
    ['#f2ede6', '#7f9a6c', '#dfd8ca'],
  ] as const);
  return dish(rim, band, well, 226);
};

/**
 * The handle is first moved out to x 200 to 400, then the outer group turns it by 38 degrees
 * around the centre of the pan. Its inner end disappears under the pan, whose radius is 244.
 */
export const skillet: Vessel = () => {
  const handle = moved(fill(box(200, 56, 26), '#2b2a2c'), 300, 0);
  return (
    shadow(oval(244)) +
    moved(handle, 0, 0, 38) +
    fill(oval(244), '#2b2a2c') +
    line(oval(236), '#55545a', 4) +
    fill(oval(216), '#3a383b')
  );
};

export const board: Vessel = () =>
  shadow(box(530, 470, 44)) +
  fill(box(530, 470, 44), '#b98249') +
  fill(box(514, 454, 38), '#cf9b5e') +
  line(
    'M-240-170q120 14 240 0t240 6M-240-84q140-12 260 2t220-6M-240 10q100 12 240 0t240 4M-240 96q160-12 250 0t230-4M-240 180q120 10 240 0t240 2',
    '#b98249',
    3,
    0.55,
  );

export const sheetPan: Vessel = () =>
  shadow(box(550, 450, 30)) +
  fill(box(550, 450, 30), '#8f9296') +
  fill(box(526, 426, 22), '#6f7276') +
  moved(fill(box(494, 396, 4), '#f3e6cc'), 0, 0, -1.5);

/**
 * The box of 570 lies under the body of 500, so 35 sticks out on either side as grips.
 */
export const bakingDish: Vessel = () =>
  shadow(box(500, 400, 56)) +
  fill(box(570, 150, 36), '#27555c') +
  fill(box(500, 400, 56), '#2f666e') +
  fill(box(462, 362, 42), '#f6efe0');

/** The tray that a ready meal is heated in. */
export const tray: Vessel = () =>
  shadow(box(510, 450, 96)) +
  fill(box(510, 450, 96), '#c9a574') +
  line(box(490, 430, 88), '#e3c79c', 4) +
  fill(box(462, 402, 76), '#efe0c2') +
  fill(box(462, 402, 76), 'url(#well)');

export const paperBowl: Vessel = () => dish('#c9a574', '#e3c79c', '#efe0c2', 224);

/** For what stands on the table by itself. */
export const spotlight: Vessel = () => fill(oval(248), '#fffaf0', 0.62);
