import type { Search } from './types';

export type * from './types';

/** Products can't be searched yet: the search service's library is missing. */
export const search: Search = { isAvailable: false };
