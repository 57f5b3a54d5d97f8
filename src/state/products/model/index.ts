export type * from './hits';
export * from './productTypes';
export type * from './types';
