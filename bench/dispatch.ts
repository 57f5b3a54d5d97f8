import { combineReducers, legacy_createStore as createStore, type UnknownAction } from 'redux';

import '@/app/entry';

import { setSubscriptionFrequency } from '@/state/upsell/actions';
import { store } from '@/store/store';

declare global {
  interface Window {
    holdProducts: (count: number) => void;
    /** Dispatches `times` actions, each of which changes one slice, to the app's store or a plain one. */
    dispatchTo: (store: 'app' | 'plain', times: number) => void;
  }
}

const aProduct = (id: number) => ({
  id,
  sku: `SKU-${id}`,
  name: `Maple salmon with greens ${id}`,
  price: 12.99,
  tags: ['family', 'quick', 'fish'],
  variants: Array.from({ length: 4 }, (_, portions) => ({ portions, price: 12.99 * portions })),
  nutrition: { calories: 640, protein: 38, fat: 22 },
});

/** Puts products into the store as if they had been saved and restored. */
window.holdProducts = (count) => {
  const products = Object.fromEntries(
    Array.from({ length: count }, (_, id) => [`SKU-${id}`, aProduct(id)]),
  );
  const payload = JSON.parse(
    JSON.stringify({ productsReducer: products, productsV2Reducer: products }),
  );
  store.dispatch({ type: 'persist/REHYDRATE', key: 'REDUX_STORE', payload });
};

const SLICES = 40;
const LISTENERS = 200;

/** The least that a store of the app's size can be: slices that count, and listeners that each read one. */
function aPlainStore() {
  const aSlice =
    (type: string) =>
    (state = { count: 0 }, action: UnknownAction) =>
      action.type === type ? { count: state.count + 1 } : state;
  const plain = createStore(
    combineReducers(
      Object.fromEntries(Array.from({ length: SLICES }, (_, id) => [id, aSlice(`count/${id}`)])),
    ),
  );
  for (let listener = 0; listener < LISTENERS; listener += 1) {
    let seen: unknown;
    plain.subscribe(() => {
      const next = plain.getState()[listener % SLICES];
      if (next !== seen) seen = next;
    });
  }
  return plain;
}
const plainStore = aPlainStore();

window.dispatchTo = (name, times) => {
  for (let turn = 0; turn < times; turn += 1) {
    if (name === 'app') store.dispatch(setSubscriptionFrequency([turn]));
    else plainStore.dispatch({ type: 'count/7' });
  }
};
