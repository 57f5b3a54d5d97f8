import AsyncStorage from '@react-native-async-storage/async-storage';

import { reportAs } from '@/services/crashReporter/reportAs';
import { shape } from '@/utilities/shapes';
import type { LineChangeParams } from '../changeTypes';

// While a protein is swapped, the meal is out of the box for a moment, and the app may be closed just
// then. So the phone keeps a note of the meal that has yet to go in: one a cart, as swaps take turns.

const keyOf = (cartId: number | string) => `swap-${cartId}`;
const report = reportAs('Protein swap');

const hasLineFields = shape.record({
  deliveryDate: shape.text,
  cartId: shape.id,
  product_id: shape.id,
  product_sku: shape.text,
  quantity: shape.number,
});
const isLine = (value: unknown): value is LineChangeParams => hasLineFields(value);

/** Runs a swap to this line under a note, which only a swap that comes to its end takes back. */
export async function underNote<Result>(
  { product, ...line }: LineChangeParams,
  swap: () => Promise<Result>,
): Promise<Result> {
  const note = { ...line, product: { portionSize: product?.portionSize } };
  await AsyncStorage.setItem(keyOf(line.cartId), JSON.stringify(note)).catch(report);
  const result = await swap();
  await AsyncStorage.removeItem(keyOf(line.cartId)).catch(report);
  return result;
}

/** The meal that was to go into this cart when the app was closed. */
export async function readNote(cartId: number | string): Promise<LineChangeParams | undefined> {
  try {
    const note: unknown = JSON.parse((await AsyncStorage.getItem(keyOf(cartId))) ?? 'null');
    return isLine(note) ? note : undefined;
  } catch (error) {
    report(error);
    return undefined;
  }
}
