// A whole set: what can happen here, not only what today's pages ask for.
export * from './availability';
export * from './futureWeeks';
export * from './orders';
export * from './skipping';
export * from './weeks';
