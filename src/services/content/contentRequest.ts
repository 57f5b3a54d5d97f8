import { shape } from '@/utilities/shapes';
import { config } from '../config';
import { minifyQuery } from './minifyQuery';

/** What every request of the content service has in common. Spreads into a `fetch` record. */
export const contentRequest = (query: string) => ({
  url: config.content.url,
  // In an address each blank takes three letters: most of a query would be its indentation.
  params: { query: minifyQuery(query) },
  expects: shape.record(),
  headers: {
    'Content-Type': 'application/json',
    authorization: `Bearer ${config.content.deliveryToken}`,
  },
});
