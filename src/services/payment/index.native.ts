import type { Payment } from './types';

export type * from './types';

/** As in the browser: the phone builds do not contain the library yet. */
export const payment: Payment = { isAvailable: false };
