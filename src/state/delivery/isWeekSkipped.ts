import { ORDERSTATUS } from './orderStatus';

/**
 * A skipped week is "CANCELLED" in the words of the service, and "skipped" once its cart has been
 * read. Takes the `status` of a week, an order or a cart, or a `weekAction`. Pages ask `weekState.ts` instead,
 * which knows more.
 */
export const isWeekSkipped = (status?: string | null): boolean =>
  status === ORDERSTATUS.CANCELLED || status === ORDERSTATUS.SKIPPED;
