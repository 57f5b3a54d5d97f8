import '@/app/entry';

import { setSubscriptionFrequency } from '@/state/upsell/actions';
import { store } from '@/store/store';

declare global {
  interface Window {
    holdProducts: (count: number) => void;
    microsecondsAnAction: () => number;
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

/** Lays products into the store the way saved ones come back. */
window.holdProducts = (count) => {
  const products = Object.fromEntries(
    Array.from({ length: count }, (_, id) => [`SKU-${id}`, aProduct(id)]),
  );
  const payload = JSON.parse(
    JSON.stringify({ productsReducer: products, productsV2Reducer: products }),
  );
  store.dispatch({ type: 'persist/REHYDRATE', key: 'REDUX_STORE', payload });
};

/** An action that changes one slice, while the whole app listens. */
window.microsecondsAnAction = () => {
  const times = 5_000;
  const start = performance.now();
  for (let turn = 0; turn < times; turn += 1) store.dispatch(setSubscriptionFrequency([turn]));
  return ((performance.now() - start) * 1000) / times;
};
