import type { Module } from '../module.ts';
import { ownCustomer } from './access.ts';

/** What a customer can give away: free boxes, and credit for whoever follows their link. */
export const promotionsModule: Module = (server, world) => {
  server.get('/api/user/:userId/promotion', (c) => {
    const { id } = ownCustomer(c, world);
    return c.json({
      freebox: { remaining: 2, sent: 0 },
      giveget: {
        give: 40,
        get: 25,
        is_active: true,
        shareable_url: `${world.origin}/web/invitation?from=${id}`,
      },
    });
  });
};
