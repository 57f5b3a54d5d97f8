import { ORDERSTATUS } from './orderStatus';

/**
 * The service calls a skipped week "CANCELLED"; the app writes "skipped" once it has read the cart. Takes the
 * `status` of a week, an order or a cart, or a `weekAction`. Pages use `weekState.ts`, which also looks at the
 * orders and the cut-off.
 */
export const isWeekSkipped = (status?: string | null): boolean =>
  status === ORDERSTATUS.CANCELLED || status === ORDERSTATUS.SKIPPED;
