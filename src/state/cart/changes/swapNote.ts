import AsyncStorage from '@react-native-async-storage/async-storage';

import { reportAs } from '@/services/crashReporter/reportAs';
import { shape } from '@/utilities/shapes';
import type { LineChangeParams } from '../changeTypes';

// While a meal is swapped, it is out of the box for a moment, or in there twice, and the app may be closed
// just then. So the phone keeps a note of the swap until that has ended: one a cart, as swaps take turns.

export interface SwapNote {
  /** The line that leaves, as it was, and the one that comes. */
  before: LineChangeParams;
  after: LineChangeParams;
  /** What else was in the box. */
  others: string;
}

const keyOf = (cartId: number | string) => `swap-${cartId}`;
const report = reportAs('Protein swap');

const hasLineFields = shape.record({
  deliveryDate: shape.text,
  cartId: shape.id,
  product_id: shape.id,
  product_sku: shape.text,
  quantity: shape.number,
});
const hasNoteFields = shape.record({
  before: hasLineFields,
  after: hasLineFields,
  others: shape.text,
});
const isNote = (value: unknown): value is SwapNote => hasNoteFields(value);

const withoutDetails = ({ product, ...line }: LineChangeParams): LineChangeParams => ({
  ...line,
  product: { portionSize: product?.portionSize },
});

/** Runs a swap under its note, which only a swap that comes to its end takes back. */
export async function underNote<Result>(
  { before, after, others }: SwapNote,
  swap: () => Promise<Result>,
): Promise<Result> {
  const note = { before: withoutDetails(before), after: withoutDetails(after), others };
  await AsyncStorage.setItem(keyOf(after.cartId), JSON.stringify(note)).catch(report);
  const result = await swap();
  await forgetNote(note);
  return result;
}

export const forgetNote = ({ after }: SwapNote): Promise<void> =>
  AsyncStorage.removeItem(keyOf(after.cartId)).catch(report);

/** The swap of this cart in which the app was closed. */
export async function readNote(cartId: number | string): Promise<SwapNote | undefined> {
  try {
    const note: unknown = JSON.parse((await AsyncStorage.getItem(keyOf(cartId))) ?? 'null');
    return isNote(note) ? note : undefined;
  } catch (error) {
    report(error);
    return undefined;
  }
}
