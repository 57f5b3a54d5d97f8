import type { Module } from '../module.ts';
import { pictureRequest } from './pictureRequest.ts';

/** Pictures for every address below "/images/": nobody has to upload one first. */
export const picturesModule: Module = (server) => {
  server.get('/images/*', async (c) => {
    const { pathname } = new URL(c.req.url);
    const request = pictureRequest(pathname.slice('/images/'.length), c.req.query());
    // The emoji are large to load, so the service starts without them.
    const { drawPicture } = await import('./drawPicture.ts');
    return c.body(drawPicture(request), 200, {
      'Content-Type': 'image/svg+xml',
      'Cache-Control': 'public, max-age=86400',
    });
  });
};
