import type { AppAction, Failure, FetchAction, StoreAccess } from '../../contract';
import { syncCartForItem, type CartRequest } from '../actions';
import { confirmedQuantities } from '../quantities';

/** Turns the requests about one date's cart into something that can be awaited. */
export function createConversation({ dispatch, getState }: StoreAccess, deliveryDate: string) {
  let answerChange: ((failure?: Failure) => void) | undefined;
  const answerRead = new Map<number, () => void>();
  let latestRead = Promise.resolve();

  return {
    /** Sends a change of a line, one at a time. Gives its failure, or nothing when it was made. */
    send: (request: FetchAction) =>
      new Promise<Failure | undefined>((resolve) => {
        answerChange = resolve;
        dispatch(request);
      }),

    /** Reads the cart past the cache. Ends when the slice has the answer, or the failure. */
    read({ cartId, facility, product_id }: CartRequest): Promise<void> {
      const request = syncCartForItem(
        { cartId, deliveryDate, product_id, facility },
        { isPassThrough: true },
      );
      latestRead = new Promise((resolve) => answerRead.set(request.askedAt, resolve));
      dispatch(request);
      return latestRead;
    },

    latestRead: () => latestRead,

    /** What the service holds of a product, as far as we know. */
    held: (sku: string) => confirmedQuantities(getState().cartReducer[deliveryDate])[sku],

    /** All that it holds beside some products, as a text that another can be compared with. */
    heldBeside: (skus: readonly string[]) =>
      Object.entries(confirmedQuantities(getState().cartReducer[deliveryDate]))
        .filter(([sku, { quantity }]) => quantity > 0 && !skus.includes(sku))
        .map(([sku, { quantity }]) => `${quantity} ${sku}`)
        .sort()
        .join(),

    /** The last read has failed, so the service may hold something else. */
    isUncertain: () => !!getState().cartReducer[deliveryDate]?.error,

    hear(action: AppAction): void {
      if (action.type === 'cart/UPDATE_CART_SUCCESS') answerChange?.();
      else if (action.type === 'cart/SET_CART_ITEM_ERROR') answerChange?.(action.error);
      else if (action.type === 'cart/SET_CART_ITEM_SUCCESS' || action.type === 'cart/ERROR') {
        answerRead.get(action.askedAt)?.();
        answerRead.delete(action.askedAt);
      }
    },
  };
}

export type Conversation = ReturnType<typeof createConversation>;
