/*
 * Draws an emoji of the icon set as an SVG group; an unknown name gives an empty string.
 */
import { icons } from '@iconify-json/fluent-emoji-flat';

import { round, type Place } from './place.ts';

const SIZE = 32;

export const isEmoji = (name: string): boolean => Object.hasOwn(icons.icons, name);

/** An emoji, as a part of a larger drawing. */
export function emoji(name: string, { x, y, size, turn = 0 }: Place): string {
  const drawing = isEmoji(name) ? icons.icons[name] : undefined;
  if (!drawing) return '';
  const at = `translate(${round(x)} ${round(y)}) rotate(${round(turn)}) scale(${round(size / SIZE)})`;
  // Applied first, this puts the drawing's middle on 0,0, so that turn and scale work around it.
  return `<g transform="${at} translate(${-SIZE / 2} ${-SIZE / 2})">${drawing.body}</g>`;
}
