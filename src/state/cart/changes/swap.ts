import translate from '@/i18n';
import { cartEventTypes } from '@/services/analytics/vocabulary';
import type { Failure, FetchAction } from '../../contract';
import type { CartEventDetails, LineChangeParams } from '../changeTypes';
import { isSameItem, itemAfter } from '../quantities';
import { complaintOf } from '../../complaints';
import type { Conversation } from './conversation';
import { addToCartV2, removeFromCartV2, replaceProteinV2 } from './requests';
import type { SwapNote } from './swapNote';

// A swap takes two requests, and either can fail, or be carried out without our hearing of it. So
// after a failure we look at the cart and undo what is half done. Each swap gives what to tell the
// customer, or nothing when it succeeded.

type Lines = Pick<SwapNote, 'before' | 'after'>;

export interface PlannedSwap extends Lines {
  details: CartEventDetails;
  /** The line is all there is in a box that may not be emptied. */
  mustKeepLine: boolean;
}

const quantityHeld = (service: Conversation, line: LineChangeParams): number =>
  service.held(line.product_sku)?.quantity ?? 0;

const holds = (service: Conversation, line: LineChangeParams): boolean =>
  isSameItem(service.held(line.product_sku), itemAfter(line));

const complaintAbout = (
  service: Conversation,
  { quantity }: LineChangeParams,
  isAsBefore: boolean,
  failure?: Failure,
): string =>
  isAsBefore && !service.isUncertain()
    ? complaintOf(failure, translate('cartChange.swapFailed'), quantity)
    : translate('cartChange.swapUnfinished');

/** The read that follows a success is under way already. */
const readAfter = (service: Conversation, line: LineChangeParams, failure?: Failure) =>
  failure ? service.read(line) : service.latestRead();

/** The same line with another protein. */
export async function swapProtein(
  service: Conversation,
  { before, after, details, mustKeepLine }: PlannedSwap,
): Promise<string | undefined> {
  const failure = await service.send(
    // The service would refuse to take the only meal out, so the new protein is sent over the old.
    mustKeepLine
      ? addToCartV2(after, {})
      : replaceProteinV2({ removeParams: { ...before, quantity: 0 }, addParams: after, details }),
  );
  if (!failure) return undefined;
  await service.read(after);
  if (holds(service, after)) return undefined;

  if (quantityHeld(service, before) === 0) {
    await readAfter(service, before, await service.send(addToCartV2(before, {})));
  }
  return complaintAbout(service, after, holds(service, before), failure);
}

/** What the box holds beside the meals of a swap. */
export const othersIn = (service: Conversation, { before, after }: Lines): string =>
  service.heldBeside([before.product_sku, after.product_sku]);

/**
 * The request that is missing of a swap in which the app was closed. There is none if the swap had not
 * begun or was over, and no meal goes into a box that has been filled otherwise since.
 */
export function missingStepOf(service: Conversation, note: SwapNote): FetchAction | undefined {
  const { before, after, others } = note;
  const held = quantityHeld(service, before);
  if (before.product_sku === after.product_sku) {
    const isAsLeft = held === 0 && othersIn(service, note) === others;
    return isAsLeft ? addToCartV2(after, {}) : undefined;
  }
  const isInTwice = held === before.quantity && quantityHeld(service, after) === after.quantity;
  return isInTwice ? removeFromCartV2({ ...before, quantity: 0 }, {}) : undefined;
}

/** Another line in place of this one. The old one leaves only once the new one is in. */
export async function swapVariant(
  service: Conversation,
  { before, after, details }: PlannedSwap,
): Promise<string | undefined> {
  const formerly = { ...after, quantity: quantityHeld(service, after) };
  const removal = { ...details, eventType: cartEventTypes.remove, product: before.product };
  const failure =
    (await service.send(addToCartV2(after, details))) ??
    (await service.send(removeFromCartV2({ ...before, quantity: 0 }, removal)));
  if (!failure) return undefined;
  await service.read(after);
  const isNewIn = () => quantityHeld(service, after) > formerly.quantity;
  if (isNewIn() && quantityHeld(service, before) === 0) return undefined;

  // Without a read we can't tell whether the old one has left: better two meals than none.
  if (isNewIn() && !service.isUncertain()) {
    await readAfter(service, after, await service.send(removeFromCartV2(formerly, {})));
  }
  return complaintAbout(service, after, !isNewIn(), failure);
}
