import { isFields, readFields, requiredText } from '../http/bodies.ts';
import { refusal } from '../http/refusal.ts';
import type { Module } from '../module.ts';

/** What the app asks for around the weekly menu. The products themselves are not played yet. */
export const catalogueModule: Module = (server) => {
  server.post('/api/algolia/search-key', async (c) => {
    const { userAttributes } = await readFields(c);
    if (!isFields(userAttributes)) throw refusal(400);
    // The same date gets the same key: a new one would empty the app's search results.
    return c.json({
      data: { searchKey: `menu-of-${requiredText(userAttributes, 'deliveryDate')}` },
    });
  });

  server.get('/api/homepage', (c) => c.json({ sections: [] }));
};
