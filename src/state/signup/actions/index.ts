export * from './createUser';
export * from './finalize';
