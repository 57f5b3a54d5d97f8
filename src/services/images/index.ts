import { config } from '../config';

/** Where the pictures of products and recipes lie. Paths that begin with "/" are put behind it. */
export const imageDomainWithoutSlash = config.imageOrigin.replace(/\/+$/, '');

/** The same for paths without a leading "/". */
export const IMAGE_BASE_URL = `${imageDomainWithoutSlash}/`;

/** A product's picture in several sizes, each a path that begins with "/". */
export type ImageRenditions = Readonly<Record<string, string | undefined>>;

type ResizeOptions = Readonly<Record<string, string | number | undefined>>;

/**
 * The content service may leave out the scheme of a picture ("//…"). A browser completes such an address, a
 * phone doesn't.
 */
export const withScheme = (url: string): string => (url.startsWith('//') ? `https:${url}` : url);

/** Addresses of pictures in the size in which they are shown. */
export const ImageHelper = {
  /** A picture of the content service. With `hasScheme` the address stays as it is. */
  resizeContentfulImage(url = '', width = 400, height = 400, hasScheme = false): string {
    if (!url) return '';
    return `${hasScheme ? url : withScheme(url)}?w=${width}&h=${height}&q=80`;
  },

  /** A picture of our own, resized on request: `{ quality: 80, width: 720, format: 'webp' }`. */
  resizeCloudflareImage(path = '', options: ResizeOptions): string {
    const written = Object.entries(options)
      .filter(([, value]) => value !== undefined && value !== null)
      .map(([name, value]) => `${name}=${value}`);
    return `${IMAGE_BASE_URL}cdn-cgi/image/${written.join(',')}/${path}`;
  },

  /** The same picture in double resolution: "stew_m.jpg" lies beside "stew@2x_m.jpg". */
  get2XImage: (path: string | null = ''): string => (path ?? '').replace(/_m(\.\w+)$/, '@2x_m$1'),
};

/** The address of one rendition of a product's picture. */
export const genV3ImageSrc = (image?: ImageRenditions | null, rendition = 'webp-x2s'): string =>
  `${imageDomainWithoutSlash}${image?.[rendition] ?? ''}`;

/** The address of a picture that the service names by a path, or by a secure address of its own. */
export function prefixDomain(path?: string | null): string {
  if (!path) return '';
  return path.startsWith('https') ? path : IMAGE_BASE_URL + path.replace(/^\/+/, '');
}
