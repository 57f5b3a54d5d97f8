export * from './authorization';
export * from './session';
