import { config } from '../config';

/** What every request of the content service has in common. Spreads into a `fetch` record. */
export const contentRequest = (query: string) => ({
  url: config.content.url,
  params: { query },
  headers: {
    'Content-Type': 'application/json',
    authorization: `Bearer ${config.content.deliveryToken}`,
  },
});
