/*
 * Opens the sheet while two weeks are in the store, then takes the first week away and expects the
 * sheet to be gone.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { setDeliveryFromUser } from '@/state/delivery/actions';
import { aProduct } from '@/testing/aProduct';
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { aUserCart } from '@/testing/aWeek';
import { useProteinSheet } from './useProteinSheet';

test('a meal that was opened for one week is not put into the box of the next', async () => {
  const store = aStore();
  const weeksFrom = (...dates: string[]) =>
    setDeliveryFromUser(aSubscriber({ carts: dates.map((date) => aUserCart(date)) }));
  store.dispatch(weeksFrom('2024-05-06', '2024-05-13'));
  const { result } = await renderHook(useProteinSheet, {
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    ),
  });
  // The sheet is an element only while a product is held, so null stands for closed in both
  // checks.
  await act(async () => result.current.setProductInfo({ product: aProduct() }));
  expect(result.current.proteinSheet).not.toBeNull();
  // The hook compares the week it was opened for with the present one while it renders, and drops
  // the product when they differ.
  await act(async () => store.dispatch(weeksFrom('2024-05-13')));
  expect(result.current.proteinSheet).toBeNull();
});
