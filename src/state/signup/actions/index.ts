// A whole set: what can happen here, not only what today's pages ask for.
export * from './createUser';
export * from './finalize';
