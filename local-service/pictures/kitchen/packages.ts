/*
 * Draws packages as layers that paint themselves when called. Each builder passes its outline,
 * colours and marks to one helper, which adds the shadow on the ground and the shadow of the
 * outline. Gradients are named by id, such as "url(#under)", so the SVG around them has to define
 * these.
 */
import { emoji } from '../emoji.ts';
import type { Layer } from './layers.ts';
import { box, fill, laid, line, moved, oval, piece, specks } from './shapes.ts';

// Groceries, seen from the front. A label shows an emoji of what is inside.

/** An emoji as a thing on the table. */
export const thing =
  (name: string, x: number, y: number, size: number, turn = 0): Layer =>
  () =>
    moved(fill(oval(size * 0.44, size * 0.12), 'url(#under)'), x, y + size * 0.42) +
    emoji(name, { x, y, size, turn });

/**
 * The emoji is 1.4 times the radius, just under the side of the largest square that fits in the
 * disc: 58 gives 81.2.
 */
const label = (shows: string, y: number, radius: number) =>
  moved(fill(oval(radius), '#fffaf0'), 0, y) + emoji(shows, { x: 0, y, size: radius * 1.4 });

/**
 * The ground shadow is fixed at y 178, so an outline has to end at 180 to stand on it, and
 * packages side by side differ in x alone.
 */
const standing =
  (outline: string, [colour, edge]: Colours, x: number, ...marks: string[]): Layer =>
  () =>
    moved(fill(oval(140, 26), 'url(#under)'), x, 178) +
    laid(piece(outline, colour, edge, ...marks), x, 0);

type Colours = readonly [colour: string, edge: string];

export const bottle = (colours: Colours, cap: string, shows: string, x = 0): Layer =>
  standing(
    'M-32-164H32V-128Q84-92 84-40V156Q84 180 60 180H-60Q-84 180-84 156V-40Q-84-92-32-128Z',
    colours,
    x,
    moved(fill(box(78, 36, 8), cap), 0, -170),
    moved(fill(box(170, 150, 2), cap), 0, 62),
    label(shows, 62, 58),
    line('M-62-34Q-60-72-30-98', '#fff', 9, 0.45),
  );

export const bag = (colours: Colours, shows: string, x = 0): Layer =>
  standing(
    'M-112-176H112L106-130Q134 20 122 180H-122Q-134 20-106-130Z',
    colours,
    x,
    line('M-108-160H108M-106-146H106', colours[1], 4),
    label(shows, 6, 80),
    line('M-60 122H60M-36 146H36', '#fffaf0', 9, 0.85),
  );

/**
 * The body is always cream; the colours go to the band and the lid. The lid comes last and hides
 * the top edge of the body.
 */
export const tub = (colours: Colours, shows: string, x = 0): Layer =>
  standing(
    'M-134-70H134L110 164Q108 180 90 180H-90Q-108 180-110 164Z',
    ['#fffaf0', '#ded2bc'],
    x,
    fill('M-127-6H127L113 132H-113Z', colours[0]),
    label(shows, 62, 56),
    moved(piece(box(288, 44, 10), ...colours).drawing, 0, -76),
  );

export const can = (colours: Colours, shows: string, x = 0): Layer =>
  standing(
    'M-54-112H54L70-88V160L56 180H-56L-70 160V-88Z',
    colours,
    x,
    line('M-54-112H54M-54 178H54', '#c6cbd0', 11),
    specks(16, 56, 84, '#fff', 7),
    label(shows, 44, 50),
  );

/**
 * The straw is drawn before the lid, which covers the place where it goes in.
 */
export const cup = (colours: Colours, x = 0): Layer =>
  standing(
    'M-96-104H96L72 164Q70 180 54 180H-54Q-70 180-72 164Z',
    colours,
    x,
    line('M14-104L34-176L78-190', '#2f666e', 14),
    moved(fill(box(208, 22, 10), '#fffaf0'), 0, -106),
    line('M-68-66L-50 140', '#fff', 10, 0.4),
  );

export const carton = piece(
  box(490, 270, 30),
  '#c4bcac',
  '#9c9484',
  line('M-226 0H226', '#9c9484', 5),
);
