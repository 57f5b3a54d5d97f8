/** All that can happen to this slice, not only what today’s pages dispatch. */
export * from './availability';
export * from './futureWeeks';
export * from './orders';
export * from './skipping';
export * from './weeks';
