export * from './productTypes';
export type * from './types';
