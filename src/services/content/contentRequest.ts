import { shape } from '@/utilities/shapes';
import { config } from '../config';

/** What every request of the content service has in common. Spreads into a `fetch` record. */
export const contentRequest = (query: string) => ({
  url: config.content.url,
  params: { query },
  expects: shape.record(),
  headers: {
    'Content-Type': 'application/json',
    authorization: `Bearer ${config.content.deliveryToken}`,
  },
});
