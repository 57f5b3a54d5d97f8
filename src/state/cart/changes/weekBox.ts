/*
 * Turns presses and swaps on one date's box into jobs with absolute quantities, and refuses those
 * that can't be carried out. Both first need a cart id, and wait for a read of the cart if none is
 * known. The queue then decides when a job runs and tells its listeners the outcome, while the job
 * talks to the service through the conversation made here. A swap cut short by closing the app is
 * taken up in two steps: its note is kept while the box is read, and after that reading the
 * missing request, if there is one, is queued.
 */
import translate from '@/i18n';
import { mayHaveArrived } from '../../apiErrors';
import type { StoreAccess } from '../../contract';
import { isWeekSkipped } from '../../delivery/isWeekSkipped';
import { followSession } from '../../login/followSession';
import { selectUserPortionSize } from '../../products/pricing';
import type {
  CartActionParams,
  CartSwap,
  ChangedProduct,
  LineChangeParams,
  OnOutcome,
} from '../changeTypes';
import { portionSizeOf } from '../portionSizeOf';
import { isSameProtein, itemAfter, proteinOf } from '../quantities';
import {
  selectCartIdByDeliveryDate,
  selectCartIdToRead,
  selectCartQuantities,
  selectIsCartSkippable,
  selectMustKeepLine,
} from '../selectors';
import type { Press } from './actions';
import { complain, complaintOf } from '../../complaints';
import { createConversation } from './conversation';
import { createQueue } from './queue';
import { quantityAfter, setQuantity } from './setQuantity';
import { missingStepOf, othersIn, swapProtein, swapVariant } from './swap';
import { forgetNote, underNote, type SwapNote } from './swapNote';

/** Decides what a press means for the box of one date, and puts that in the queue. */
export function createWeekBox(store: StoreAccess, deliveryDate: string) {
  const { getState } = store;
  const service = createConversation(store, deliveryDate);
  const queue = createQueue(store.dispatch, deliveryDate);
  const ownCartId = () => selectCartIdByDeliveryDate(getState(), deliveryDate);
  // Shared by all presses that come while it is under way, so three quick ones cause one read.
  let firstRead: Promise<void> | undefined;
  // The note that waits for a reading of the box. It is cleared before it is acted on, so one note
  // is not queued twice.
  let unfinished: SwapNote | undefined;

  const isSwapping = ({ product_sku }: CartActionParams) =>
    !!getState().cartReducer[deliveryDate]?.pending?.swapping.includes(product_sku);

  /** The line as it is shown. One that is in the box keeps its id and its protein, whoever presses. */
  function lineOf(params: CartActionParams, cartId: number | string): LineChangeParams {
    const item = selectCartQuantities(getState(), deliveryDate)[params.product_sku];
    // The 0 overrides any quantity in the params: a line that is not in the box starts from
    // nothing, and a first plus makes 1.
    const line = { ...params, deliveryDate, cartId, quantity: 0 };
    if (!item?.quantity) return line;
    const { quantity, product } = item;
    return { ...line, quantity, product_id: product.id, selectedProtein: proteinOf(item) };
  }

  const inPortions = <Params extends CartActionParams & { product: ChangedProduct }>(
    params: Params,
  ): Params => {
    const own = selectUserPortionSize(getState());
    // Replaces a portion size that the product already has. The request body sends this one as the
    // line's size.
    const portionSize = portionSizeOf(params.product, params.product_type, own);
    return { ...params, product: { ...params.product, portionSize } };
  };

  // The listener hears of every refusal, the customer only of one with a text. A press during a
  // swap or after signing out is dropped silently.
  function refuse(onOutcome: OnOutcome, complaint?: string) {
    if (complaint) complain(complaint);
    onOutcome(false);
  }

  /** A press on a cart that was never read waits for it: "one more" could otherwise mean fewer. */
  async function withCart(
    params: CartActionParams,
    onOutcome: OnOutcome,
    act: (cartId: number | string) => void,
  ) {
    const known = ownCartId();
    if (known) return act(known);
    const cartId = selectCartIdToRead(getState(), deliveryDate) ?? params.cartId;
    // Has to start before the wait, to notice a sign-out that happens during the read.
    const hasSignedOut = followSession(store);
    if (cartId) await (firstRead ??= service.read({ ...params, cartId }));
    firstRead = undefined;
    if (hasSignedOut()) return refuse(onOutcome);
    const read = ownCartId();
    // Reached when there was no id to read with, or when the read brought no cart.
    if (!read) return refuse(onOutcome, complaintOf());
    act(read);
    // The wait has outlasted the call, so the queue is started here. After a swap this is a second
    // start, which does no harm: a running job holds itself back.
    queue.work();
  }

  const press = ({ params, details }: Press, onOutcome: OnOutcome) =>
    withCart(params, onOutcome, (cartId) => {
      if (isSwapping(params)) return refuse(onOutcome);
      const line = lineOf(params, cartId);
      // Counts from the shown line: with 2 shown, plus gives 3, minus gives 1 and a removal gives
      // 0.
      const quantity = quantityAfter(line.quantity, details.eventType);
      if (quantity === 0 && selectMustKeepLine(getState(), deliveryDate, params.product_sku)) {
        return refuse(onOutcome, translate('errors.emptyCartError'));
      }
      const changed = inPortions({ ...line, quantity, product: details.product });
      queue.add({
        shown: [itemAfter(changed)],
        isSwap: false,
        // What is to stay in a box that may not become empty has to be in there first.
        isAlone: quantity === 0 && !selectIsCartSkippable(getState(), deliveryDate),
        // The quantity is fixed at the press, but whether it takes an add or a remove request is
        // decided when the job runs, from what the service holds then.
        run: () => setQuantity(service, { params: changed, details }),
        listeners: [onOutcome],
      });
    });

  const swap = ({ removeParams, addParams, details }: CartSwap, onOutcome: OnOutcome) =>
    withCart(addParams, onOutcome, (cartId) => {
      if (isSwapping(removeParams) || isSwapping(addParams)) return refuse(onOutcome);
      const before = lineOf(inPortions(removeParams), cartId);
      if (before.quantity === 0) return refuse(onOutcome, translate('cartChange.swapFailed'));
      const isSameLine = addParams.product_sku === removeParams.product_sku;
      if (isSameLine && isSameProtein(before.selectedProtein, addParams.selectedProtein)) {
        // The line already has this protein, so it counts as done without a request.
        return onOutcome(true);
      }
      const other = isSameLine ? undefined : lineOf(addParams, cartId);
      // Another variant may be in the box already, and its meals are kept: swapping 2 of one for a
      // line that holds 1 asks for 3. With the same line the quantity stays 2.
      const planned = {
        before,
        after: {
          ...inPortions(addParams),
          deliveryDate,
          cartId,
          quantity: before.quantity + (other?.quantity ?? 0),
          formerProtein: isSameLine ? before.selectedProtein : undefined,
        },
        details,
        mustKeepLine: selectMustKeepLine(getState(), deliveryDate, before.product_sku),
      };
      // Until the swap is over, the lines are shown as they were before it.
      queue.add({
        shown: (other ? [before, other] : [before]).map(itemAfter),
        isSwap: true,
        isAlone: true,
        // The rest of the box is noted when the job's turn comes, so that changes queued earlier
        // are already in it.
        run: () =>
          underNote({ ...planned, others: othersIn(service, planned) }, () =>
            (isSameLine ? swapProtein : swapVariant)(service, planned),
          ),
        listeners: [onOutcome],
      });
      queue.work();
    });

  /** Takes up a swap in which the app was closed. */
  function resumeSwap(note: SwapNote) {
    // Kept before the read starts, so that it is there when the answer comes.
    unfinished = note;
    void service.read(note.after);
  }

  /** After each reading of the box, since the first may fail, and so may the request that is missing. */
  function finishSwap() {
    const note = unfinished;
    if (!note) return;
    unfinished = undefined;
    const isSkipped = isWeekSkipped(getState().cartReducer[deliveryDate]?.cart?.status);
    // The note has served its purpose if the week is skipped or no request is missing.
    if (isSkipped || !missingStepOf(service, note)) return void forgetNote(note);
    const { before, after } = note;
    // The order matters for a protein swap: both lines have one sku, and the later entry, with the
    // new protein, is the one shown.
    queue.add({
      shown: [{ ...before, quantity: 0 }, after].map(itemAfter),
      isSwap: true,
      isAlone: true,
      run: async () => {
        // The customer may have changed the line since.
        const step = missingStepOf(service, note);
        const failure = step && (await service.send(step));
        // The request may have been carried out all the same, so the note is kept for the next
        // reading and nobody is told of a failure yet.
        if (failure && mayHaveArrived(failure)) {
          unfinished = note;
          return undefined;
        }
        // Also reached when no step was left to send, or when the request definitely failed. Only
        // the failure gives a complaint.
        await forgetNote(note);
        return failure && translate('cartChange.swapUnfinished');
      },
      listeners: [],
    });
    queue.work();
  }

  return { press, swap, resumeSwap, finishSwap, service, queue };
}

export type WeekBox = ReturnType<typeof createWeekBox>;
