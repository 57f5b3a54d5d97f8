/*
 * Draws vegetables, herbs, beans, fruit slices, nuts and seeds as small pieces around 0,0.
 * Builders for shapes that recur, such as sticks, round slices and leaves, work out their marks
 * from the size they are given, and the exports below them fill in sizes and colours. What is made
 * with "piece" gets an edge, shading and an outline for its shadow; what is made with "flat" gets
 * just its marks, so thin or tiny things have to bring their own contrast.
 */
import {
  box,
  fill,
  flat,
  leaf,
  line,
  lump,
  moved,
  oval,
  piece,
  pointAt,
  specks,
  times,
} from './shapes.ts';

const gleam = (x: number, y: number) => line(`M${x} ${y}l4-3`, '#fff', 3.5, 0.6);

const chunk = (colour: string, edge: string, roasted: string) =>
  piece(
    'M-22-14Q-20-22-10-21L17-18Q25-16 24-7L19 15Q17 22 8 21L-16 18Q-24 16-23 8Z',
    colour,
    edge,
    fill(lump(14, 11, 0.3), roasted, 0.55),
    specks(4, 14, 12, '#5d4a1e', 2.2),
  );

/**
 * Corners and highlight follow from the size. A stick of 104 by 15 gets corners of 5 and a
 * highlight 3.75 thick that starts at x -37, y -2.5 and runs for 57.2.
 */
const stick = (long: number, wide: number, colour: string, edge: string) =>
  piece(
    box(long, wide, wide / 3),
    colour,
    edge,
    line(`M${wide - long / 2} ${-wide / 6}h${long * 0.55}`, '#fff', wide / 4, 0.3),
  );

/**
 * The skin is both fill and edge, and the flesh is 3 smaller all round, so the radius has to be
 * more than 3. Further marks lie on top of the flesh.
 */
const ring = (radius: number, skin: string, flesh: string, ...marks: string[]) =>
  piece(oval(radius), skin, skin, fill(oval(radius - 3), flesh), ...marks);

/**
 * Spreads the strokes evenly around the centre, starting on the right: with a count of 6 there is
 * one every 60 degrees, and the first of the cucumber goes from 5,0 to 9,0.
 */
const spokes = (count: number, from: number, to: number, colour: string, width: number) =>
  line(
    times(count, (index) => {
      // Mapping a pair gives a plain array, whose items may count as undefined for the type
      // checker; here both are there.
      const [inner, outer] = [from, to].map((distance) => pointAt((360 / count) * index, distance));
      return `M${inner?.x} ${inner?.y}L${outer?.x} ${outer?.y}`;
    }),
    colour,
    width,
  );

const strip = (colour: string, edge: string) =>
  piece(
    'M-40 8Q0-22 40 6Q42 14 34 15Q0-4-34 17Q-42 16-40 8Z',
    colour,
    edge,
    line('M-22 1Q0-9 16-3', '#fff', 2.5, 0.45),
  );

/**
 * Two strokes stand in for a filled shape with an edge. The upper one is 3 narrower and 1 higher,
 * so the dark edge shows about 2.5 below and 0.5 above.
 */
const shred = (colour: string, edge: string) =>
  flat(line('M-24 5Q0-12 24 4', edge, 7.5), line('M-24 4Q0-13 24 3', colour, 4.5));

/**
 * The veins scale with the leaf. For a leaf of 24 by 21 the midrib runs from -24 to 16.8, and the
 * side veins leave it at -12 and 0, going 8 forward and about 8 and 7 outward.
 */
const herb = (long: number, wide: number, colour: string, edge: string, vein: string) =>
  piece(
    leaf(long, wide),
    colour,
    edge,
    line(
      `M${-long} 0H${long * 0.7}M${-long / 2} 0l${long / 3} ${-wide / 2.6}M${-long / 2} 0l${long / 3} ${wide / 2.6}M0 0l${long / 3} ${-wide / 3}M0 0l${long / 3} ${wide / 3}`,
      vein,
      1.6,
    ),
  );

/**
 * Peel, pith and flesh are three nested shapes, and the dividing lines take the colour of the
 * pith.
 */
const citrusWedge = (peel: string, flesh: string) =>
  piece(
    'M-42-8Q0-16 42-8Q34 30 0 30Q-34 30-42-8Z',
    peel,
    peel,
    fill('M-38-8Q0-15 38-8Q30 25 0 25Q-30 25-38-8Z', '#fffbe6'),
    fill('M-33-7Q0-13 33-7Q26 21 0 21Q-26 21-33-7Z', flesh),
    line('M0-10V21M0-10L-21 13M0-10L21 13', '#fffbe6', 2),
  );

const bean = (wide: number, tall: number, colour: string, edge: string) =>
  piece(oval(wide, tall), colour, edge);

export const potato = chunk('#f3cd6b', '#c4862f', '#d48a2c');
export const squash = chunk('#f8a531', '#d0731a', '#d9701c');
export const fry = stick(104, 15, '#f7cd62', '#cf8f2a');
export const sweetPotatoWedge = piece(
  'M-52 0Q0-30 52 0Q0 20-52 0Z',
  '#f28a2e',
  '#9a4a22',
  line('M-46 3Q0 19 46 3', '#8a4023', 5),
  specks(5, 26, 6, '#7a3a18', 2),
);
export const carrot = piece(
  'M-58-11Q-64 0-58 11L56 4Q61 0 56-4Z',
  '#f0801f',
  '#c25a12',
  line('M-34-8v7M-10 1v6M14-6v6', '#b9520f', 2.2),
);
export const carrotRound = ring(14, '#dd6a14', '#f58a26', line(oval(5), '#fbb05a', 2));
export const carrotStick = stick(56, 7, '#f68d27', '#d96c14');
export const greenBean = piece(
  'M-54 4Q0-16 54-3Q58 2 52 6Q0-3-50 13Q-58 11-54 4Z',
  '#5fa33a',
  '#3c7a26',
  line('M-38 3Q0-8 30-4', '#a9d67a', 2),
);
export const asparagus = piece(
  'M-105-6H72Q92-13 108 0Q92 13 72 6H-105Z',
  '#77ad3f',
  '#477c27',
  fill('M72-6Q92-13 108 0Q92 13 72 6Z', '#47762b'),
  line('M-50-4l10 4M-6 4l10-4M38-4l10 4M80-4l9 4M80 4l9-4', '#375f21', 2.4),
);
/**
 * The stalks start inside the crown and reach below it, and the three florets are painted after
 * them. Both lumps of 13 have the same size and so the same seed, which leaves place and colour to
 * tell them apart.
 */
export const broccoli = piece(
  lump(29, 26, 0.2, 15),
  '#3f8531',
  '#2a6323',
  line('M0 16L2 38M1 26L-9 14', '#a5cd6b', 10),
  moved(fill(lump(13), '#54a03c'), -12, -2),
  moved(fill(lump(13), '#4b9637'), 12, 0),
  moved(fill(lump(12), '#62ad45'), 0, -13),
  specks(26, 23, 19, '#2a6323', 2.6),
);
export const pea = bean(7.5, 7.5, '#7dbb3f', '#55912a');
export const edamame = bean(12, 8, '#98cb58', '#689f35');
export const corn = piece(box(14, 12, 4), '#fcd53c', '#dfa918');
export const chickpea = piece(
  lump(12, 11),
  '#e8bf75',
  '#bd8b40',
  line('M-2-7q5 4 2 11', '#c89a4e', 1.6),
);
export const kidneyBean = bean(14, 8, '#7e2420', '#561512');
export const blackBean = bean(11, 7.5, '#3a2a30', '#1f1519');
export const cranberry = piece(oval(9), '#b3162f', '#7d0c20', gleam(-4, -1));
export const olive = piece(oval(14, 10), '#4c2740', '#301528', gleam(-6, -1));
export const cherryTomato = ring(
  18,
  '#d42a1c',
  '#ee4b30',
  line('M-8-5q-3 6 1 11M8-5q3 6-1 11', '#f98d5a', 5),
  specks(6, 9, 7, '#fde08a', 2.2),
);
export const tomatoDice = piece(box(17, 15, 4), '#e9402c', '#c2281b');
export const cucumber = ring(
  25,
  '#2f7031',
  '#e3f1bd',
  fill(oval(13), '#c8e296'),
  spokes(6, 5, 9, '#f6fbe4', 3),
);
export const zucchini = ring(
  27,
  '#36682a',
  '#efe7a6',
  fill(lump(16), '#d9a84a', 0.55),
  spokes(6, 6, 9, '#fbf6d5', 2.5),
);
export const radish = ring(17, '#d42b5b', '#fdf5f4', spokes(8, 3, 9, '#f3d3da', 1.5));
export const avocado = piece(
  'M-52 6Q0-42 52 6Q30 12 18 6Q0-4-18 6Q-30 12-52 6Z',
  '#d6e383',
  '#8fb545',
  line('M-50 4Q0-40 50 4', '#5c922f', 5),
);
export const mushroom = piece(
  'M-24 4Q-24-22 0-22Q24-22 24 4Q16 9 8 4L9 22Q0 26-9 22L-8 4Q-16 9-24 4Z',
  '#d9b588',
  '#85562f',
  line('M-22 0Q-20-20 0-20Q20-20 22 0', '#7c4d2a', 4.5),
  line('M-17 2q4-6 8-1M17 2q-4-6-8-1', '#5d3a20', 3.5),
);
export const redPepper = strip('#e03a24', '#ad2413');
export const yellowPepper = strip('#f9bf2a', '#d4920f');
export const greenPepper = strip('#4c9c36', '#2f7222');
export const redOnion = shred('#f3dcec', '#93306f');
export const cabbage = shred('#a94a9f', '#6a2270');
export const shreddedLettuce = shred('#c5e58a', '#6fb03d');
/**
 * Two stroked circles without a fill, so what lies below shows through the middle. The outer one
 * covers radius 3.5 to 7.5 and the inner one 2.2 to 3.8, so they overlap without a gap.
 */
export const scallion = flat(line(oval(5.5), '#4d9c34', 4), line(oval(3), '#d9eeb0', 1.6));
export const celery = flat(line('M-9 4Q0-10 9 4', '#9cc45c', 8));
export const spinach = herb(29, 23, '#357c33', '#245c25', '#74b165');
export const basil = herb(24, 21, '#46a03a', '#2c7628', '#9ad182');
export const sage = herb(31, 15, '#6f8a4e', '#4a6334', '#b0c28c');
export const arugula = piece(
  'M-44 0L-16-2Q-18-15-8-13L-2-4Q2-19 11-15L14-5Q30-17 42 0Q30 17 14 5L11 15Q2 19-2 4L-8 13Q-18 15-16 2Z',
  '#559b37',
  '#377426',
  line('M-42 0H32', '#b1d58a', 1.8),
);
export const lettuce = piece(
  lump(54, 42, 0.2, 19),
  '#93cb54',
  '#5fa036',
  fill(lump(36, 24), '#c3e388', 0.8),
  line('M-48 0H34M-24 0L0-22M-24 0L0 22M2 0L24-17M2 0L24 17', '#e9f6c6', 3),
);
export const parsley = flat(fill(lump(6, 4.5, 0.4, 7), '#3a8a2e'));
/**
 * Seven pairs of needles, 8 apart. The lower ones start 3 further along than the upper ones, so
 * they don't mirror each other exactly.
 */
export const sprig = flat(
  line('M-30 3Q0-3 30 0', '#5d6b2c', 2),
  line(
    times(7, (index) => `M${index * 8 - 22} 1l6-7M${index * 8 - 19} 1l6 7`),
    '#4a8a38',
    3.2,
  ),
);
export const lemonWedge = citrusWedge('#f4cb1e', '#fae66c');
export const limeWedge = citrusWedge('#4f9c2c', '#bfdf6e');
/**
 * The spokes start at 0, so they meet in the centre, and end at 23, the radius of the flesh: eight
 * equal segments.
 */
export const lemonSlice = ring(
  30,
  '#f4cb1e',
  '#fffbe6',
  fill(oval(23), '#fae66c'),
  spokes(8, 0, 23, '#fffbe6', 2),
);
export const almond = piece(leaf(13, 9), '#f6e2b8', '#b5732f');
export const peanut = bean(8, 5.5, '#e6b673', '#b9823d');
export const cashew = flat(
  line('M-11 6Q-2-14 12 3', '#c4924c', 13),
  line('M-11 5Q-2-15 12 2', '#f0d39a', 9.5),
);
export const nut = piece(
  lump(16, 11, 0.2),
  '#a8642e',
  '#6f3b18',
  line('M-12 0H12M-8-5q4 2 8-1t8 1M-8 5q4-2 8 1t8-1', '#6f3b18', 1.8),
);
/**
 * The round ends add half the stroke width on both sides, so a line of 3 becomes a grain 6 long
 * and 3 thick.
 */
export const sesame = flat(line('M-1.5 0h3', '#fff4d6', 3));
export const chiliFlake = flat(line('M-1.5 0h3', '#bb2a14', 3.2));
export const peppercorn = flat(fill(oval(3.4), '#4d5a26'));
export const lentil = flat(fill(oval(5, 4), '#e08f24'));
