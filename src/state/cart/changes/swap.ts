import translate from '@/i18n';
import { cartEventTypes } from '@/services/analytics/vocabulary';
import type { Failure } from '../../contract';
import type { CartEventDetails, LineChangeParams } from '../changeTypes';
import { isSameItem, itemAfter } from '../quantities';
import { complaintOf } from './complaints';
import type { Conversation } from './conversation';
import { addToCartV2, removeFromCartV2, replaceProteinV2 } from './requests';

// A swap takes two requests, and either can fail, or be carried out without our hearing of it. So
// after a failure we look at the cart and undo what is half done. Each swap gives what to tell the
// customer, or nothing when it succeeded.

export interface PlannedSwap {
  /** The line as it is, and as it shall be. */
  before: LineChangeParams;
  after: LineChangeParams;
  details: CartEventDetails;
  /** The line is all there is in a box that may not be emptied. */
  mustKeepLine: boolean;
}

const quantityHeld = (service: Conversation, line: LineChangeParams): number =>
  service.held(line.product_sku)?.quantity ?? 0;

const holds = (service: Conversation, line: LineChangeParams): boolean =>
  isSameItem(service.held(line.product_sku), itemAfter(line));

const complaintAbout = (service: Conversation, isAsBefore: boolean, failure?: Failure): string =>
  isAsBefore && !service.isUncertain()
    ? complaintOf(failure, translate('cartChange.swapFailed'))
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
  await readAfter(service, after, failure);
  if (holds(service, after) || (!failure && !mustKeepLine)) return undefined;

  if (quantityHeld(service, before) === 0) {
    await readAfter(service, before, await service.send(addToCartV2(before, {})));
  }
  return complaintAbout(service, holds(service, before), failure);
}

/** Puts in the meal of a swap in which the app was closed, if the old one had left by then. */
export async function finishSwap(
  service: Conversation,
  after: LineChangeParams,
): Promise<string | undefined> {
  if (quantityHeld(service, after) > 0) return undefined;
  await readAfter(service, after, await service.send(addToCartV2(after, {})));
  return holds(service, after) ? undefined : translate('cartChange.swapUnfinished');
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
  await readAfter(service, after, failure);
  const isNewIn = () => quantityHeld(service, after) > formerly.quantity;
  if (!failure || (isNewIn() && quantityHeld(service, before) === 0)) return undefined;

  // Without a read we can't tell whether the old one has left: better two meals than none.
  if (isNewIn() && !service.isUncertain()) {
    await readAfter(service, after, await service.send(removeFromCartV2(formerly, {})));
  }
  return complaintAbout(service, !isNewIn(), failure);
}
