export type * from './types';
export { facetFilter, l1Clause, l2Clause } from './clauses';
export { NOTHING_FOUND } from './client';
export { LOADING, searchCache, searchIdOf, type SearchOutcome } from './searchCache';
