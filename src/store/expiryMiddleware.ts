/*
 * Holds back requests whose last answer is still within its lifetime, judged by the entries in
 * expiryReducer. The entry is checked before an action goes on, and written by a further dispatch
 * after the rest of the chain has taken the answer.
 */
import {
  FETCH_SUFFIXES,
  type AppAction,
  type AppMiddleware,
  type CachedNotice,
  type ExpiryOptions,
  type RootState,
} from '@/state/contract';
import { expirySet, purgeNonPersistantExpiries } from '@/state/expiry/actions';
import { isFresh } from '@/utilities/isFresh';

export function isExpired(state: RootState, options: Partial<ExpiryOptions> = {}): boolean {
  // Expired means here that the request may go on. Without an entity name there is no entry to
  // look up.
  if (options.isPassThrough || options.entityName === undefined) return true;
  const entry = state.expiryReducer[options.entityName];
  return !entry || !isFresh(entry.timestamp, entry.expiryInMs);
}

const isOutcome = ({ type }: AppAction): boolean =>
  type !== 'expiry/EXPIRY_SET' &&
  !type.includes(FETCH_SUFFIXES.FETCHING) &&
  !type.includes(FETCH_SUFFIXES.ERROR);

/** Drops a request if the last answer for its entity is still fresh, and notes when answers arrive. */
export const expiryMiddleware: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    const options = 'expiryOptions' in action ? action.expiryOptions : undefined;
    if (options && !isExpired(getState(), options)) {
      const notice: CachedNotice = { type: `CACHED: ${options.entityName}` };
      dispatch(notice);
      // Whoever awaits the dropped request must still hear that it has ended.
      if ('fetch' in action) action.fetch?.onEnd?.(notice);
      return;
    }
    next(action);
    if (action.type === 'persist/REHYDRATE') {
      dispatch(purgeNonPersistantExpiries());
    } else if (options?.entityName && options.expiryInMs && isOutcome(action)) {
      dispatch(expirySet(options.entityName, options.expiryInMs));
    }
  };
