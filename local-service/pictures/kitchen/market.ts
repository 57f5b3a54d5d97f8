/*
 * Draws single groceries, larger than the bits of food on a plate, as pieces with an outline and
 * marks. The shadow of a piece follows its outline alone, so marks that reach past it, such as the
 * stem and leaf of the apple, throw none.
 */
import { box, fill, leaf, line, lump, moved, oval, piece, specks, times } from './shapes.ts';

// Groceries that are shown without a package.

const shine = (path: string, width: number) => line(path, '#fff', width, 0.45);

export const apple = piece(
  'M0-52Q40-76 64-36Q80 10 50 52Q28 76 0 64Q-28 76-50 52Q-80 10-64-36Q-40-76 0-52Z',
  '#cf2f2a',
  '#9c1c1c',
  moved(fill(lump(26, 40), '#eaa63c', 0.5), 26, 6),
  specks(16, 48, 46, '#f6c98a', 2),
  shine('M-48-10Q-48-36-28-42', 7),
  line('M0-48Q0-66 8-78', '#5d3a20', 6),
  moved(fill(leaf(19, 14), '#4c9c36'), 26, -72, -18),
);
export const banana = piece(
  'M-150-70L-132-80L-118-44Q-40 40 140-14L152-2Q120 84-10 80Q-124 66-138-36Z',
  '#f9d63e',
  '#cfa21c',
  line('M-124-26Q-60 82 140 2', '#e0b424', 4),
  line('M-141-72L-130-44', '#8a9a34', 17),
  line('M146-6h1', '#5d3a20', 13),
);
export const strawberry = piece(
  'M0-36Q44-46 42-4Q34 36 0 54Q-34 36-42-4Q-44-46 0-36Z',
  '#e02c30',
  '#ad1a20',
  moved(specks(26, 28, 30, '#fbd77a', 2.6, 2), 0, 4),
  fill('M0-32L-30-24L-16-38L-28-50L-6-45L0-60L6-45L28-50L16-38L30-24Z', '#3f8f34'),
);
export const blueberry = piece(
  oval(20),
  '#46529a',
  '#2b3268',
  fill(lump(13), '#7f8cc4', 0.5),
  line(lump(5, 5, 0.4, 9), '#20254e', 2.5),
);

const AVOCADO = 'M0-96Q34-94 44-44Q76 10 66 50Q52 96 0 96Q-52 96-66 50Q-76 10-44-44Q-34-94 0-96Z';
export const wholeAvocado = piece(
  AVOCADO,
  '#3c5426',
  '#283a18',
  specks(70, 44, 70, '#5d7a38', 3.5),
);
/**
 * Scaling works around 0,0, where the outline is centred from top to bottom: 0.92 of 96 leaves a
 * rim of skin about 8 high at both ends. The paler copy and the stone sit lower, in the wide half.
 */
export const halfAvocado = piece(
  AVOCADO,
  '#3c5426',
  '#283a18',
  moved(fill(AVOCADO, '#a5cb52'), 0, 0, 0, 0.92),
  moved(fill(AVOCADO, '#e6eb96'), 0, 6, 0, 0.72),
  moved(piece(oval(31, 35), '#94552c', '#6f3b1a').drawing, 0, 30),
);

export const croissant = piece(
  'M-124 56Q-128-10-70-46Q0-86 70-46Q128-10 124 56Q100 54 76 18Q40 36 0 36Q-40 36-76 18Q-100 54-124 56Z',
  '#dd9438',
  '#a8621e',
  line('M-84-20Q0-76 84-20', '#b96a1e', 22, 0.55),
  line(
    'M-40-59Q-44-10-22 33M40-59Q44-10 22 33M-88-30Q-84 0-62 22M88-30Q84 0 62 22M-116 14L-94 36M116 14L94 36',
    '#f8d896',
    7,
  ),
);
/**
 * The two fills cover the top and the front, so the base colour is left showing as the right side.
 * The specks are moved to the middle of the front face.
 */
export const cheddarBlock = piece(
  'M-150-20L-70-96H150V24L74 100H-150Z',
  '#e8941c',
  '#c4740e',
  fill('M-149-20L-70-95H148L74-20Z', '#fbc04c'),
  fill('M-149-20H74V99H-149Z', '#f6a928'),
  moved(specks(26, 96, 48, '#fde2a4', 3), -38, 40),
);
export const cheddarCube = piece(
  box(50, 46, 6),
  '#f6a928',
  '#c4740e',
  moved(fill(box(36, 30, 4), '#fbc04c'), -3, -4),
);

/**
 * Six half waves of 50 run from x -150 to 150; "t" mirrors the bend before it, so they go up and
 * down in turn.
 */
const wave = (y: number) => `M-150 ${y}q25-16 50 0${times(5, () => 't50 0')}`;
/**
 * The sixth half wave bends down, so the way back starts with a downward bend too. That keeps the
 * strip 54 thick all along; an odd number of half waves would need the opposite sign.
 */
export const rasher = piece(
  `${wave(-27)}v54q-25 16-50 0${times(5, () => 't-50 0')}Z`,
  '#ad4028',
  '#772616',
  line(wave(-10), '#f3c9a0', 9),
  line(wave(14), '#eab082', 5),
);
