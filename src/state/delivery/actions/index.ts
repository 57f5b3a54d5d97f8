export * from './availability';
export * from './futureWeeks';
export * from './orders';
export * from './skipping';
export * from './weeks';
