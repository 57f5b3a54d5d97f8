import { dish, protein } from './dish.ts';
import { emoji, isEmoji } from './emoji.ts';
import { ingredients } from './ingredients.ts';
import { MIDDLE, SIZE } from './place.ts';
import type { PictureRequest } from './pictureRequest.ts';

/** Five stars in a row, as people give them. */
const STARS = [60, 180, 300, 420, 540]
  .map((x) => {
    const star = 'm0-50 15 31 34 4-25 23 7 34-31-17-31 17 7-34-25-23 34-4z';
    return `<path d="${star}" transform="translate(${x} 62)" fill="#f6b51e"/>`;
  })
  .join('');

const icon = (name: string): string => {
  const thing = isEmoji(name) ? name : 'fork-and-knife-with-plate';
  return emoji(thing, { x: MIDDLE, y: MIDDLE, size: SIZE });
};

const FOLDERS: Readonly<Record<string, (name: string) => string>> = {
  /** One emoji each, without any ground. */
  icons: icon,
  ingredients,
  proteins: protein,
};

/** The picture of a name. The folder says what kind it is: outside these folders it is a product. */
export function drawPicture({ folder, name, width, height }: PictureRequest): string {
  // A strip, not a square: it is shown at the height of a line of text.
  if (folder === 'icons' && name === 'stars') {
    return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${width / 5}" viewBox="0 0 600 120">${STARS}</svg>`;
  }
  const draw = (Object.hasOwn(FOLDERS, folder) && FOLDERS[folder]) || dish;
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" ` +
    `viewBox="0 0 ${SIZE} ${SIZE}" preserveAspectRatio="xMidYMid slice">${draw(name)}</svg>`
  );
}
