import type { Marketing } from './types';

export type { Marketing } from './types';

/** The phone builds do not contain the marketing service's library yet. */
export const marketing: Marketing = { isAvailable: false };
