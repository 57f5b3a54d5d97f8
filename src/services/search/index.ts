export type * from './types';
export { clause, facetFilter, l1Clause, l2Clause } from './clauses';
export { NOTHING_FOUND, searchProducts } from './client';
export { localeToV3IndexMap } from './indices';
export { LOADING, searchCache, searchIdOf, type SearchOutcome } from './searchCache';
