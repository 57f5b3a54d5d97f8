import type { Payment } from './types';

export type * from './types';

/** No card can be taken yet: the provider's library and its stand-in are missing. */
export const payment: Payment = { isAvailable: false };
