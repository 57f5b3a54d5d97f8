import { ask } from '../../ask';
import type { Failure, FetchAction, StoreAccess } from '../../contract';
import { syncCartForItem, type CartRequest } from '../actions';
import { confirmedQuantities } from '../quantities';

/** What the changes of one date's cart ask of the service. */
export function createConversation(store: StoreAccess, deliveryDate: string) {
  const { getState } = store;
  let latestRead = Promise.resolve();

  return {
    /** Sends a change of a line. Gives its failure, or nothing when it was made. */
    async send(request: FetchAction): Promise<Failure | undefined> {
      const answer = await ask(store, request);
      return answer.ok ? undefined : answer.error;
    },

    /** Reads the cart past the cache. Ends when the slice has the answer, or the failure. */
    read({ cartId, facility, product_id }: CartRequest): Promise<void> {
      const request = syncCartForItem(
        { cartId, deliveryDate, product_id, facility },
        { isPassThrough: true },
      );
      latestRead = ask(store, request).then(() => undefined);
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
  };
}

export type Conversation = ReturnType<typeof createConversation>;
