export * from './funnel';
export * from './pastSubscription';
export * from './prices';
export * from './schedule';
export * from './selection';
export * from './subscription';
