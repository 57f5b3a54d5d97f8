import { chanceOf } from '../chance.ts';
import { round } from '../place.ts';

// Outlines and marks around the point 0,0. Food is drawn from above, for a plate 420 across inside.

export const oval = (wide: number, tall = wide): string =>
  `M${-wide} 0a${wide} ${tall} 0 1 0 ${2 * wide} 0a${wide} ${tall} 0 1 0 ${-2 * wide} 0Z`;

export function box(width: number, height: number, corner: number): string {
  const [across, down] = [width - 2 * corner, height - 2 * corner];
  const arc = (x: number, y: number) => `a${corner} ${corner} 0 0 1 ${x * corner} ${y * corner}`;
  return (
    `M${corner - width / 2} ${-height / 2}h${across}${arc(1, 1)}v${down}${arc(-1, 1)}` +
    `h${-across}${arc(-1, -1)}v${-down}${arc(1, -1)}Z`
  );
}

export const pointAt = (degrees: number, distance: number) => ({
  x: round(Math.cos((degrees * Math.PI) / 180) * distance),
  y: round(Math.sin((degrees * Math.PI) / 180) * distance),
});

/** A soft, uneven round shape, as a spoon leaves it. */
export function lump(wide: number, tall = wide, unevenness = 0.12, corners = 11): string {
  const chance = chanceOf(`${wide} ${tall}`);
  const points = Array.from({ length: corners }, (_, index) => {
    const { x, y } = pointAt(
      (360 / corners) * index,
      wide * chance.between(1 - unevenness, 1 + unevenness),
    );
    return { x, y: round((y * tall) / wide) };
  });
  const curves = points.map((point, index) => {
    const next = points[(index + 1) % corners] ?? point;
    const halfway = `${round((point.x + next.x) / 2)} ${round((point.y + next.y) / 2)}`;
    return { halfway, curve: `Q${point.x} ${point.y} ${halfway}` };
  });
  return `M${curves.at(-1)?.halfway}${curves.map(({ curve }) => curve).join('')}Z`;
}

export const leaf = (long: number, wide: number): string =>
  `M${-long} 0C${-long / 2} ${-wide} ${long / 3} ${-wide} ${long} 0C${long / 3} ${wide} ${-long / 2} ${wide} ${-long} 0Z`;

export const fill = (path: string, colour: string, opacity = 1): string =>
  `<path d="${path}" fill="${colour}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;

export const line = (path: string, colour: string, width: number, opacity = 1): string =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" ` +
  `stroke-linecap="round" stroke-linejoin="round"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;

export const moved = (drawing: string, x: number, y: number, turn = 0, scale = 1): string =>
  `<g transform="translate(${round(x)} ${round(y)}) rotate(${Math.round(turn)}) scale(${round(scale)})">${drawing}</g>`;

export const times = (count: number, draw: (index: number) => string): string =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

/** Short strokes all over an oval: grains, crumbs or seeds. Those without length are dots. */
export function specks(
  count: number,
  wide: number,
  tall: number,
  colour: string,
  size: number,
  long = 0.1,
): string {
  const chance = chanceOf(`${colour} ${count} ${wide}`);
  const strokes = times(count, () => {
    const { x, y } = pointAt(chance.between(0, 360), wide * Math.sqrt(chance.between(0, 1)));
    const towards = pointAt(chance.between(0, 360), long);
    return `M${Math.round(x - towards.x / 2)} ${Math.round((y * tall) / wide - towards.y / 2)}l${towards.x} ${towards.y}`;
  });
  return line(strokes, colour, size);
}

/** One bit of food. Its outline also gives its shadow. */
export type Piece = { outline: string; drawing: string };

/** Filled, with a darker edge, its marks, and light falling on it. */
export const piece = (
  outline: string,
  colour: string,
  edge: string,
  ...marks: string[]
): Piece => ({
  outline,
  drawing:
    `<path d="${outline}" fill="${colour}" stroke="${edge}" stroke-width="2.5" stroke-linejoin="round"/>` +
    `${marks.join('')}${fill(outline, 'url(#round)')}`,
});

/** Too fine to throw a shadow. */
export const flat = (...marks: string[]): Piece => ({ outline: '', drawing: marks.join('') });

/** A piece where it lies. The light comes from the upper left, however it is turned. */
export const laid = (
  { outline, drawing }: Piece,
  x: number,
  y: number,
  turn = 0,
  scale = 1,
): string =>
  (outline && moved(fill(outline, '#3a1c0a', 0.24), x + 2.5, y + 4.5, turn, scale * 1.03)) +
  moved(drawing, x, y, turn, scale);
