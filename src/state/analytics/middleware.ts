import { toError } from '@/utilities/toError';
import { isRetry, type AppAction, type AppMiddleware, type StoreAccess } from '../contract';
import { accountEvents } from './accountEvents';
import { identityEvents } from './identityEvents';
import { screenEvents } from './screenEvents';
import { shoppingEvents } from './shoppingEvents';
import { subscriptionEvents } from './subscriptionEvents';

declare module '../contract' {
  interface Actions {
    /** Something broke that the customer need not know of. It goes to the crash reporter. */
    ERROR: { error: Error };
  }
}

const handlers = new Map(
  Object.entries({
    ...screenEvents,
    ...identityEvents,
    ...accountEvents,
    ...shoppingEvents,
    ...subscriptionEvents,
  }),
) as Map<string, (action: AppAction, store: StoreAccess) => Promise<unknown> | undefined>;

/**
 * Tells the analytics services what happened in the store. Nobody waits for them, or hears that they failed.
 */
export const analyticsMiddleware: AppMiddleware = (store) => (next) => (action) => {
  next(action);
  if (isRetry(action)) return;
  try {
    handlers
      .get(action.type)?.(action, store)
      ?.catch(() => undefined);
  } catch (error) {
    store.dispatch({ type: 'ERROR', error: toError(error) });
  }
};
