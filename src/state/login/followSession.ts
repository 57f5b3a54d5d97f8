import type { StoreAccess } from '../contract';

/**
 * Tells later whether somebody has signed out since. What was begun for them concerns nobody then: it
 * has neither succeeded nor failed.
 */
export function followSession({ getState }: Pick<StoreAccess, 'getState'>): () => boolean {
  const { session } = getState().loginReducer;
  return () => getState().loginReducer.session !== session;
}
