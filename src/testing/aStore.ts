import { applyMiddleware, legacy_createStore as createStore, type Middleware } from 'redux';
import type { AppAction, AppMiddleware } from '@/state/contract';
import { rootReducer } from '@/store/rootReducer';

/** The real slices behind the given middlewares alone. `actions` tells what was dispatched, in order. */
export function aStore(...middlewares: AppMiddleware[]) {
  const actions: AppAction[] = [];
  const record: AppMiddleware = () => (next) => (action) => {
    actions.push(action);
    next(action);
  };
  const store = createStore(
    rootReducer,
    applyMiddleware(...([record, ...middlewares] as readonly Middleware[])),
  );
  return { ...store, actions };
}
