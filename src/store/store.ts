import {
  applyMiddleware,
  legacy_createStore as createStore,
  type Middleware,
  type Store,
  type StoreEnhancer,
} from 'redux';
import { persistReducer, persistStore } from 'redux-persist';
import type { AppAction, AppMiddleware, RootState } from '@/state/contract';
import { middlewares } from './middlewares';
import { persistConfig } from './persistence';
import { rootReducer } from './rootReducer';

/** The last stage: a dispatched function is called with the store and goes no further. */
const functionStage: Middleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) =>
    typeof action === 'function' ? action(dispatch, getState) : next(action);

/** With "?log=actions" in its address, the browser's console tells which action brought which. */
const log: readonly AppMiddleware[] =
  __DEV__ && globalThis.location?.search?.includes('log=actions')
    ? [require('./actionLog').actionLog]
    : [];

// Redux types the links of the chain for unknown actions; ours know which ones there are.
const chain: StoreEnhancer = applyMiddleware(
  ...([...log, ...middlewares] as readonly Middleware[]),
  functionStage,
);

export const store = createStore(
  persistReducer<RootState, AppAction>(persistConfig, rootReducer),
  undefined,
  chain,
);

/** Restores the saved slices; the interface waits for it. */
export const persistor = persistStore(store as Store);
