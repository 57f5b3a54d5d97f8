import { applyMiddleware, legacy_createStore as createStore, type Middleware } from 'redux';
import type { AppAction, AppMiddleware } from '@/state/contract';
import { rootReducer } from '@/store/rootReducer';

const { setTimeout: wait } = global;

// What a store asks for some seconds after a change would take the answers of the next test.
const signOuts: (() => void)[] = [];
afterEach(async () => {
  for (const signOut of signOuts.splice(0)) signOut();
  await new Promise<void>((resolve) => wait(resolve));
});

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
  signOuts.push(() => store.dispatch({ type: 'login/CLEAR' }));
  return { ...store, actions };
}
