/*
 * Builds breads, filled and baked dishes and a few loose foods as fixed pieces: an outline around
 * 0,0, its colours, then marks from the bottom up, so the order of the arguments decides what
 * covers what. They are made once at load and take no `Chance`; variation comes from the layers
 * that lay them out, such as `heap`. The imported mince, lettuce and tomato are already used
 * during loading, so their modules must not depend on this one.
 */
import { mince } from './mains.ts';
import {
  box,
  fill,
  laid,
  line,
  lump,
  moved,
  oval,
  piece,
  specks,
  times,
  type Piece,
} from './shapes.ts';
import { shreddedLettuce, tomatoDice } from './vegetables.ts';

/**
 * The pale, broad spots go under the fewer dark ones, and a caller's own marks come last. `wide`
 * and `tall` are the reach of the spots from the middle, so keep them inside the outline.
 */
const griddled = (outline: string, wide: number, tall: number, ...marks: string[]) =>
  piece(
    outline,
    '#f5dfae',
    '#d6ac66',
    specks(12, wide, tall, '#dba95c', 11, 5),
    specks(8, wide, tall, '#a8682a', 5, 3),
    ...marks,
  );

export const naan = griddled(
  'M-92 6Q-60-56 30-52Q92-44 90 4Q84 52 20 50Q-50 46-92 6Z',
  62,
  34,
  specks(14, 60, 34, '#4a8a38', 3.2),
);
export const flatbread = griddled(oval(82), 66, 66);
/**
 * The orange line follows the straight lower edge, which the closing Z draws from 56,62 back to
 * -72,0, so it looks like filling at the fold. Move the outline and the line together.
 */
export const quesadilla = griddled(
  'M-72 0L56-62Q88 0 56 62Z',
  40,
  20,
  line('M-62 7L54 62', '#f6ad28', 9),
  line('M-30 22h1M2 37h1M32 52h1', '#33232a', 10),
);
/**
 * The crumb is 8 narrower and 7 lower on each side than the crust beneath it, and that margin is
 * the visible crust.
 */
export const toast = piece(
  lump(66, 40, 0.05),
  '#a4622a',
  '#7d4518',
  fill(lump(58, 33, 0.05), '#f0d49a'),
  specks(14, 46, 24, '#d4a95e', 5, 2),
  line('M-34-18l12 38M-6-24l14 46M22-22l11 38', '#b57a34', 5, 0.6),
);

/**
 * Strews a filling from x -82 to 82 along an arch. The count must be at least 2, as it is divided
 * by one less.
 */
const along = (bit: Piece, count: number, y: number, scale: number) =>
  times(count, (index) => {
    // With 11 bits the step is 16.4. The term x * x / 420 lowers the ends by about 16 against the
    // middle, and the remainder adds 0 to 8 in a scrambled order, so the bits don't sit on a clean
    // line.
    const x = -82 + (164 * index) / (count - 1);
    return moved(bit.drawing, x, y + (x * x) / 420 + ((index * 7) % 9), index * 67, scale);
  });

/**
 * The back half of the taco. The front half below shares its two corners and its lower curve but
 * peaks at y -17 instead of -58; the filling shows in that gap. Change the corners or the lower
 * curve in both.
 */
const SHELL = 'M-104 40Q-98-56 0-58Q98-56 104 40Q0 56-104 40Z';

/** On its side, so that the filling shows between the two halves of the tortilla. */
export const taco = piece(
  SHELL,
  '#e6b552',
  '#c48c2c',
  along(mince, 11, -34, 1.25),
  along(shreddedLettuce, 9, -44, 0.8),
  along(tomatoDice, 6, -40, 1),
  moved(specks(26, 72, 13, '#fbb52e', 4, 13), 0, -28),
  laid(
    piece(
      'M-104 40Q-84-16 0-17Q84-16 104 40Q0 56-104 40Z',
      '#f8d57c',
      '#d6a23e',
      moved(specks(18, 68, 18, '#c98f34', 4, 2), 0, 20),
    ),
    0,
    0,
  ),
);

/** From the side: from above it would be a bun. */
export const burger = piece(
  'M-112-22Q-108-108 0-108Q108-108 112-22L116 40L106 88Q0 112-106 88L-116 40Z',
  '#dd9a44',
  '#b06e26',
  moved(
    piece(box(232, 44, 21), '#63361e', '#41200f', specks(40, 104, 15, '#8a5230', 4)).drawing,
    0,
    42,
  ),
  fill('M-112 16H112L84 32L62 54L24 30L-40 60L-76 32Z', '#fbb52e'),
  moved(fill(box(212, 20, 10), '#dd3a26'), 0, 8),
  line('M-112-8q14 18 28 2t28 2t28 0t28 0t28 0t28 0t28-2t28-2', '#74b83e', 15),
  piece(
    'M-112-22Q-108-108 0-108Q108-108 112-22Q0-2-112-22Z',
    '#e6a348',
    '#b06e26',
    moved(specks(34, 78, 28, '#fff4d6', 4, 5), 0, -62),
  ).drawing,
);

/** From the side too, for its layers. */
export const lasagna = piece(
  'M-128-30L-70-92H132V36L78 96H-128Z',
  '#b5371e',
  '#8c2814',
  line(
    times(4, (index) => `M-126 ${index * 31 - 2}q26-7 52 0t52 0t52 0t48 0l52-58`),
    '#f6d582',
    10,
  ),
  line(
    times(3, (index) => `M-118 ${index * 31 + 8}h44m34 0h52m26 0h30`),
    '#fdf3dc',
    6,
  ),
  moved(specks(46, 98, 48, '#63301a', 6), -24, 36),
  piece(
    'M-130-28L-70-94H134L80-26Q60-8 44-24Q0-14-30-24Q-50-2-68-24Z',
    '#fbe09a',
    '#dfae52',
    moved(specks(12, 82, 22, '#d0472a', 15, 9) + specks(18, 84, 24, '#c9832c', 7, 4), 2, -60),
  ).drawing,
);

/**
 * The lid comes last and ends at y 20, just where the filling's strip begins, so it hides the
 * upper crumbs that stray over that edge. It repeats the upper outline of the base, and the two
 * must stay equal.
 */
export const meatPie = piece(
  'M-138 10L84-96Q136-56 130 8V66L-138 70Z',
  '#d99c48',
  '#a86a24',
  fill('M-132 20L112 20V56L-132 60Z', '#7a4a30'),
  moved(specks(70, 114, 14, '#a8744e', 5) + specks(40, 112, 14, '#522e1a', 4), -8, 39),
  piece(
    'M-138 10L84-96Q136-56 130 8Q128 20 112 20L-138 20Z',
    '#eebb62',
    '#bd8032',
    line('M-20-14l40-10M16-44l34-14M40-6l34-6', '#8a5220', 5),
    line('M84-88q16 4 12 18q18 4 12 20q16 8 8 22q14 12 4 26', '#cf9038', 15),
  ).drawing,
);

/**
 * Shapes of radius 70, 52 and 40 lie inside one another, which leaves a pastry rim about 18 wide.
 */
export const tart = piece(
  lump(70, 70, 0.06, 28),
  '#ebc27a',
  '#bd8a3e',
  fill(oval(52), '#a85c1c'),
  fill(lump(40), '#c9822e'),
  line('M-32-14q8-18 28-20', '#f3c67c', 4, 0.8),
);
export const cookie = piece(
  lump(72, 70, 0.05),
  '#dba860',
  '#b07834',
  specks(16, 56, 56, '#bd843c', 3, 12),
  specks(11, 54, 54, '#48261a', 15, 6),
);
export const chip = piece(
  'M-44 30L2-44L46 28Q0 38-44 30Z',
  '#f6cb5c',
  '#d49e2e',
  specks(12, 20, 20, '#b9802a', 2.6),
);
/**
 * The seeds are first pushed out by 59, halfway between the hole's 30 and the edge's 88, and then
 * turned around the middle in twelve steps of 30 degrees. The inner turn of 83 degrees a step
 * keeps the twelve equal groups from looking alike.
 */
export const bagel = piece(
  `${oval(88)}M-30 0a30 30 0 1 1 60 0a30 30 0 1 1-60 0Z`,
  '#d68f3a',
  '#a5601e',
  line(oval(59), '#e8ad58', 22, 0.7),
  times(12, (index) =>
    moved(moved(specks(9, 19, 19, '#fff4d6', 3.4, 4), 59, 0, index * 83), 0, 0, index * 30),
  ),
);
/**
 * The same cross is drawn twice, dark at 27 wide and pale at 19. The pale one is shifted by 2, so
 * the dark edge is about 6 on one side and 2 on the other, which makes the cuts look deep.
 */
export const boule = piece(
  lump(150, 142, 0.03),
  '#a85e24',
  '#7a3f14',
  fill(lump(122, 114, 0.08), '#f6e9d0', 0.4),
  line('M-96-18Q0-52 96 0M-18-96Q22 0-6 98', '#7a3f14', 27),
  line('M-96-16Q0-50 96 2M-16-96Q24 0-4 98', '#ecc580', 19),
  specks(110, 126, 118, '#fff8ea', 2.6),
);
export const garlicToast = piece(
  lump(58, 40, 0.05),
  '#c4822f',
  '#9a5c1c',
  fill(lump(50, 33, 0.05), '#fbe39a'),
  specks(20, 40, 25, '#4a8a38', 3.6, 2),
);
/**
 * The specks reach 138 by 44 from the middle, inside the bar's half-size of 145 by 52.
 */
export const oatBar = piece(
  box(290, 104, 14),
  '#d6a358',
  '#a87430',
  specks(120, 138, 44, '#f3dba6', 8, 7),
  specks(15, 128, 38, '#433a78', 16),
);
/**
 * The icing goes on last and stands 2 out beyond the cake at the left, right and top, so no cake
 * shows past it there.
 */
export const cakeSlice = piece(
  'M-134 0L90-104Q134-76 134-24V92L-134 100Z',
  '#4d2818',
  '#33170c',
  line('M-128 34L128 16M-128 68L128 56', '#8a5232', 12),
  piece(
    'M-136 0L90-106Q136-78 136-22Q110 6 96-14Q40-14 20-6Q4 18-12-2Z',
    '#63331e',
    '#3d1d0f',
    line('M-50-26L80-84', '#a06a48', 5, 0.7),
  ).drawing,
);
/**
 * Eight strokes start at x -80 to 67 in steps of 21 and run from y -22 to 22, which keeps them
 * within the slice.
 */
export const smokedSalmon = piece(
  lump(104, 36, 0.14, 13),
  '#f6824e',
  '#d95c2c',
  line(
    times(8, (index) => `M${index * 21 - 80}-22q16 20 6 44`),
    '#fdc9a8',
    2.6,
  ),
);
export const rawChicken = piece(
  'M-104 14Q-70-52 20-54Q100-52 102 2Q98 52 24 50Q-50 48-104 14Z',
  '#f6c0ac',
  '#dd9a86',
  line('M-60 6Q0-30 70-18M-20 22Q20 4 64 12', '#fde4d8', 3),
);
export const curd = piece(lump(27, 18, 0.3, 7), '#fdf2cc', '#e3cd8e');

/** The top of a pie in its dish, with one corner served. */
export const bakedMash = piece(
  'M-186-176H186Q226-176 226-136V20Q130-10 76 40Q50 100 84 176H-186Q-226 176-226 136V-136Q-226-176-186-176Z',
  '#f6dc96',
  '#d9a850',
  line(
    times(
      11,
      (index) =>
        `M-206 ${index * 30 - 150}q33-14 66 0t66 0t66 0${index < 6 ? 't66 0t66 0t66 0' : 't56 0'}`,
    ),
    '#d9993c',
    6,
    0.7,
  ),
);
