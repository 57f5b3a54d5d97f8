import type { Module } from '../module.ts';
import { pictureRequest } from './pictureRequest.ts';

/** Pictures for every address below "/images/": nobody has to upload one first. */
export const picturesModule: Module = (server) => {
  server.get('/images/*', async (c) => {
    const { pathname } = new URL(c.req.url);
    const request = pictureRequest(pathname.slice('/images/'.length), c.req.query());
    // The emoji are large to load, so the service starts without them.
    const { drawPicture } = await import('./drawPicture.ts');
    const drawing = drawPicture(request);
    c.header('Cache-Control', 'public, max-age=86400');
    if (request.folder === 'icons')
      return c.body(drawing, 200, { 'Content-Type': 'image/svg+xml' });
    const { photograph } = await import('./photograph.ts');
    return c.body(new Uint8Array(await photograph(drawing)), 200, { 'Content-Type': 'image/webp' });
  });
};
