export type PictureRequest = {
  /** The first folder of the path, which says what kind of picture it is. */
  folder: string;
  name: string;
  width: number;
  height: number;
};

const BY_DEFAULT = 600;
const LARGEST = 2000;

const sizeFrom = (text: string | undefined): number | undefined => {
  const size = Math.round(Number(text));
  return size > 0 ? Math.min(size, LARGEST) : undefined;
};

/** "quality=80,width=720,format=webp" as a record. */
const optionsFrom = (text: string): Record<string, string | undefined> =>
  Object.fromEntries(text.split(',').map((option) => option.split('=', 2)));

/**
 * Reads what is asked for below "/images/": a path, alone or behind the options of the resizing form
 * ("cdn-cgi/image/width=720/dishes/salmon@2x_m.jpg"). The path may be a whole address. A picture has
 * one name in all its sizes and formats.
 */
export function pictureRequest(
  path: string,
  query: { w?: string; h?: string } = {},
): PictureRequest {
  const [, optionText = '', resized] = /^\/*cdn-cgi\/image\/([^/]*)\/+(.*)$/.exec(path) ?? [];
  const options = optionsFrom(optionText);
  const width = sizeFrom(query.w ?? options.width);
  const height = sizeFrom(query.h ?? options.height);

  const picture = (resized ?? path).replace(/^.*\/images\//, '').replace(/^\/+/, '');
  const folders = picture.split('/');
  const file = folders.pop() ?? '';
  return {
    folder: folders[0] ?? '',
    name: file.replace(/\.\w+$/, '').replace(/(@2x)?(_[a-z])?$/, ''),
    width: width ?? height ?? BY_DEFAULT,
    height: height ?? width ?? BY_DEFAULT,
  };
}
