import type { Places } from './types';

export type * from './types';

/** No suggestions yet: neither the places service nor its stand-in is connected. */
export const places: Places = { isAvailable: false };
