/*
 * Draws the meat, fish, egg, cheese and pasta that go on a dish, each as an outline with its SVG
 * marks. Small builders take colours or sizes and return a finished piece, so foods of one shape
 * differ just in what they pass. The exports are built once, when the module loads. Marks are
 * painted in the order they are listed, so a later one covers an earlier one. A piece that borrows
 * another's drawing has to stand below it, because a constant can't be read before its own line
 * has run.
 */
import { box, fill, flat, line, lump, moved, oval, piece, specks, times } from './shapes.ts';

const FILLET = 'M-98-32Q-96-46-78-46L80-38Q100-36 100-18L98 22Q96 38 78 39L-80 44Q-98 44-99 28Z';

/**
 * The lump and the specks are seeded from their sizes, count and speck colour, which are the same
 * for every fish, so the fillets differ in their three colours alone. The eight flake lines start
 * at x -84, -62 and so on up to 70, each bowing to the right.
 */
const fillet = (flesh: string, seared: string, flake: string) =>
  piece(
    FILLET,
    flesh,
    seared,
    fill(lump(84, 30, 0.15), seared, 0.32),
    line(
      times(8, (index) => `M${index * 22 - 84}-34q17 32 0 68`),
      flake,
      3,
      0.75,
    ),
    specks(16, 82, 30, '#4a2a14', 2.4),
  );

/** Cut across the grain, and laid down with the cut side up. */
const slice = (crust: string, flesh: string, heart: string) =>
  piece(
    'M-14-50Q2-60 16-48Q22 0 15 48Q0 58-15 48Q-21 0-14-50Z',
    crust,
    crust,
    moved(fill(box(26, 94, 12), flesh), -2, 0),
    moved(fill(box(15, 72, 7), heart), -2, 0),
  );

/**
 * The number of crumbs follows the width: 72 gives 72 light strokes and 43 dark ones, rounded from
 * 43.2. They spread over 0.85 of the width and 0.75 of the height, which keeps them in from the
 * uneven edge.
 */
const crumbed = (wide: number, tall: number) =>
  piece(
    lump(wide, tall, 0.1, 21),
    '#e5a33f',
    '#b5701f',
    specks(wide, wide * 0.85, tall * 0.75, '#f8d484', 4, 2),
    specks(Math.round(wide * 0.6), wide * 0.85, tall * 0.75, '#b5701f', 3, 2),
  );

const bite = (colour: string, edge: string, browned: string) =>
  piece(lump(26, 20, 0.2, 7), colour, edge, line('M-12-6l20-4M-10 6l20-4', browned, 4.5, 0.7));

/**
 * A flat piece throws no shadow, so the dark strokes, painted first and shifted by 1 and 2, give
 * the depth instead.
 */
const crumble = (colour: string, dark: string, light: string) =>
  flat(
    moved(specks(9, 13, 12, dark, 12, 3), 1, 2),
    specks(8, 12, 11, colour, 10, 3),
    specks(6, 11, 10, light, 4.5, 2),
  );

/**
 * Shifting the top by -2 both ways leaves a wider side at the lower right: 3.5 on the left against
 * 7.5 on the right.
 */
const cube = (colour: string, edge: string, top: string) =>
  piece(box(40, 38, 7), colour, edge, moved(fill(box(29, 26, 6), top), -2, -2));

const ball = (colour: string, edge: string, speck: string) =>
  piece(
    lump(31, 30, 0.06),
    colour,
    edge,
    specks(22, 24, 24, edge, 3.5),
    specks(9, 22, 22, speck, 3),
  );

export const salmon = fillet('#f5895c', '#c4572c', '#fdd3b8');
export const glazedSalmon = fillet('#dd6f3a', '#8a3a16', '#f7ab78');
export const trout = fillet('#f0a171', '#bd7134', '#fbdcc0');
export const cod = fillet('#fdf7ea', '#e3c48c', '#dcc9a4');
export const chickenBreast = piece(
  'M-104 14Q-70-52 20-54Q100-52 102 2Q98 52 24 50Q-50 48-104 14Z',
  '#e2a555',
  '#ac6927',
  fill(lump(70, 34), '#c47b2c', 0.55),
  line('M-52-14l16 42M-20-34l24 70M16-40l26 76M52-34l20 58', '#83461a', 6.5, 0.75),
  specks(22, 70, 34, '#4d5a26', 2.6),
);
export const steakSlice = slice('#57301e', '#a8604a', '#d9635c');
export const duckSlice = slice('#a55a1c', '#b9705c', '#cf7b72');
export const chickenSlice = slice('#b9742c', '#f3dcb6', '#faecd2');
export const porkMedallion = piece(
  lump(45, 40, 0.05),
  '#94491a',
  '#713310',
  fill(lump(37, 32, 0.05), '#ebc3a0'),
  fill(lump(24, 20), '#f0c6b2'),
  line('M-30-12Q0-2 30-16', '#c07a1e', 8, 0.8),
  specks(8, 28, 20, '#7d5214', 2.6),
);
export const chickenBite = bite('#e9b76c', '#b5762e', '#a05e1e');
export const curriedBite = bite('#ee9440', '#bd5a1a', '#b04a14');
export const beefBite = bite('#66361f', '#401f10', '#8d5232');
export const ham = piece(box(20, 17, 4), '#dd8a80', '#b9605a');
export const mince = crumble('#7a4428', '#5c3019', '#9c6240');
export const paleMince = crumble('#bd8048', '#96602f', '#dba870');
export const steakStrip = piece(
  lump(54, 14, 0.2, 13),
  '#7d4328',
  '#4d2612',
  line('M-30-8l6 16M-6-9l6 18M20-8l6 16', '#3d1d0e', 4, 0.8),
);
export const meatball = ball('#874526', '#5c2a14', '#c8452a');
export const falafel = ball('#aa7030', '#734418', '#6f9a3a');
export const sausage = piece(
  oval(23, 20),
  '#8a4424',
  '#662e16',
  fill(oval(18, 15), '#c78560'),
  specks(9, 13, 11, '#ecc4a4', 3),
);
export const pepperoni = piece(oval(29), '#bd3322', '#8c2014', specks(14, 22, 22, '#ee9a76', 3.6));
export const tender = crumbed(72, 25);
export const crumbedFish = crumbed(112, 46);
export const tofu = cube('#b9692a', '#874416', '#dd9c4c');
export const paneer = cube('#e6c27e', '#c2954a', '#fbf1d6');
/**
 * The pale fill repeats the right end of the outline point for point, so the two paths have to
 * change together.
 */
export const drumstick = piece(
  'M-78 0Q-76-42-30-40Q4-36 30-12L62-8Q70-22 80-12Q86-4 80 0Q86 6 80 13Q70 22 62 8L30 12Q4 36-30 40Q-76 42-78 0Z',
  '#bd5a22',
  '#833512',
  fill('M44-10L62-8Q70-22 80-12Q86-4 80 0Q86 6 80 13Q70 22 62 8L44 10Z', '#f1dcb4'),
  moved(specks(24, 38, 26, '#732a0e', 3.4), -30, 0),
  line('M-60-14Q-44-30-18-24', '#f0a35a', 5, 0.7),
);
export const scallop = piece(
  lump(34, 33, 0.04),
  '#fbefd8',
  '#e0c595',
  fill(lump(27, 26, 0.1), '#dd9a3e'),
  fill(lump(17, 15, 0.3), '#b96c20', 0.75),
  line('M-14-4l10 4 6-10M-4 0l4 14M2 2l13 3', '#f5d8a0', 1.8),
);
export const shrimp = piece(
  'M26-20Q6-42-20-28Q-42-10-28 18Q-16 36 10 32L28 40L25 27L36 18L10 20Q-10 20-11 2Q-10-14 8-10Q24-4 26-20Z',
  '#fba27c',
  '#e2623a',
  line('M4-32L2-12M-17-27L-7-9M-31-8L-12-1M-28 15L-9 10M-10 30L-3 19', '#fff0e4', 3),
  fill('M10 32L28 40L25 27L36 18L10 20Z', '#e04a2a'),
);
export const lobster = piece(
  'M-42 6Q-36-24 0-24Q28-24 46-4Q26-6 16 0Q30 4 38 14Q10 28-18 24Q-40 22-42 6Z',
  '#e2452c',
  '#b42c1a',
  fill('M-41 8Q-36-8-20-4Q-10 10-4 24Q-38 26-41 8Z', '#fdeee2'),
  specks(10, 22, 14, '#fbb9a0', 2.6),
);
/**
 * Only the drawing of the bite is taken, not its outline, so the skewer throws no shadow. The
 * bites sit at x -96, -50, -4, 42 and 88, each turned 47 degrees further than the last. The stick
 * comes first so that they cover it.
 */
export const skewer = flat(
  line('M-150 0H150', '#c9a265', 6),
  times(5, (index) => moved(chickenBite.drawing, index * 46 - 96, 0, 70 + index * 47, 1.2)),
  specks(22, 112, 16, '#4d5a26', 2.6),
);
export const egg = piece(
  lump(58, 54, 0.13),
  '#fffdf7',
  '#ecd9b4',
  fill(oval(23), '#f9ae1c'),
  line('M-12-6q3-8 11-9', '#fde49a', 4),
  specks(7, 40, 38, '#4a2a14', 2),
);
export const scrambledEgg = piece(lump(14, 10, 0.3, 7), '#fbdc62', '#e6b93a');
export const feta = piece(lump(13, 12, 0.25, 6), '#fffdf5', '#e3dcc6');
export const mozzarella = flat(fill(lump(36, 31, 0.2), '#fdf3d6'), specks(4, 20, 18, '#e3b263', 6));
export const parmesan = piece('M-16-6L14-9L17 5L-11 9Z', '#fbefc4', '#e6d094');
export const cheddar = flat(line('M-12 2Q0-4 12 1', '#fbb52e', 4.5));
export const crumb = flat(fill(lump(4, 3, 0.3, 5), '#c9832c'));
export const penne = piece(
  'M-34-10H24L34 10H-24Z',
  '#f0ac52',
  '#cf7030',
  line('M-28-4H24M-25 3H27', '#d9803a', 1.8),
);
/**
 * The light stroke is 4 narrower than the dark one and lies 1 higher, which leaves a rim of about
 * 1 above and 3 below.
 */
export const macaroni = flat(
  line('M-13 8Q0-16 14 7', '#dd9c22', 16),
  line('M-13 7Q0-17 14 6', '#fcd15a', 12),
);
export const ribbon = flat(
  line('M-30 0q10-14 20 0t20 0t20 0', '#d9ae52', 12),
  line('M-30-1q10-14 20 0t20 0t20 0', '#fbe7a6', 9),
);
export const gnocchi = piece(
  box(46, 31, 14),
  '#e6d484',
  '#a9a344',
  fill(oval(14, 8), '#d49a3a', 0.6),
  line('M-11-11v22M0-12v24M11-11v22', '#8fa23c', 2.2),
);
/**
 * Each index adds one notch to all four sides, at -35, -25 and so on up to 35. The filling is a
 * piece of its own for the sake of its edge and shading.
 */
export const raviolo = piece(
  box(88, 88, 7),
  '#f6d582',
  '#d4a445',
  line(
    times(
      8,
      (index) =>
        `M${index * 10 - 35}-43v8M${index * 10 - 35} 43v-8M-43 ${index * 10 - 35}h8M43 ${index * 10 - 35}h-8`,
    ),
    '#d4a445',
    2,
  ),
  piece(oval(27), '#f6c25e', '#dfa642').drawing,
  specks(9, 32, 32, '#96591c', 2.6),
);
export const brownEgg = piece(
  'M0-46Q33-40 34 8Q32 42 0 43Q-32 42-34 8Q-33-40 0-46Z',
  '#dfa672',
  '#bd8250',
);
