// A whole set: what can happen here, not only what today's pages ask for.
export * from './funnel';
export * from './pastSubscription';
export * from './prices';
export * from './schedule';
export * from './selection';
export * from './subscription';
