import {
  FETCH_SUFFIXES,
  type AppAction,
  type Failure,
  type FetchAction,
  type FetchRequest,
  type RootState,
  type StoreAccess,
} from './contract';

/** How one request ended. `state` is the store as the answer left it, after all middlewares. */
export type Answer =
  | { ok: true; action: AppAction; state: RootState }
  | { ok: false; error: Failure; state: RootState };

const NO_ANSWER: Failure = { message: 'The request ended without an answer' };

/**
 * Sends a request and gives its own answer. The slices hear of both as always, but their `state`
 * is shared: it may be what an earlier request left, or another screen's. Never rejects.
 */
export const ask = ({ dispatch, getState }: StoreAccess, request: FetchAction): Promise<Answer> =>
  new Promise((resolve) => {
    let failure: Failure | undefined;
    const onEnd: FetchRequest['onEnd'] = (action) => {
      const state = getState();
      const ok = action && !failure && !action.type.includes(FETCH_SUFFIXES.ERROR);
      resolve(ok ? { ok, action, state } : { ok: false, error: failure ?? NO_ANSWER, state });
    };
    const awaited = (action: FetchAction): FetchAction => ({
      ...action,
      fetch: {
        ...action.fetch,
        nextAction: (reply, params) => {
          // The request may have failed before: it is asked again when that answer was out of date.
          failure = undefined;
          const next = action.fetch.nextAction(reply, params);
          // What takes two requests ends with the second.
          return 'fetch' in next ? awaited(next) : next;
        },
        errorAction: (error, params) => {
          failure = error;
          return action.fetch.errorAction(error, params);
        },
        onEnd,
      },
    });
    dispatch(awaited(request));
  });

export const nameOfRead = ({ fetch: { url, params } }: FetchAction): string =>
  `${url} ${JSON.stringify(params)}`;

/**
 * For what may have changed elsewhere, but not here. If it has just been read, the next read waits a little.
 */
export const unlessJustRead = <Read extends FetchAction>(read: Read): Read => ({
  ...read,
  fetch: { ...read.fetch, canWait: true },
});

const inFlight = new WeakMap<StoreAccess, Map<string, Promise<Answer>>>();

/** The same for a read that others may have sent a moment ago: all of them get the one answer. */
export function askDeduped(store: StoreAccess, request: FetchAction): Promise<Answer> {
  const reads = inFlight.get(store) ?? new Map<string, Promise<Answer>>();
  inFlight.set(store, reads);
  const name = nameOfRead(request);
  const answer = reads.get(name) ?? ask(store, request).finally(() => reads.delete(name));
  reads.set(name, answer);
  return answer;
}
