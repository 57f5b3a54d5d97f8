import { cartEventTypes } from '@/services/analytics/vocabulary';
import type { CartEventType, LineChange } from '../changeTypes';
import { complaintOf } from '../../complaints';
import type { Conversation } from './conversation';
import { addToCartV2, removeFromCartV2 } from './requests';

const isAdding = (eventType?: CartEventType): boolean =>
  eventType === cartEventTypes.add || eventType === cartEventTypes.increment;

/** What a press makes of a quantity. */
export function quantityAfter(current: number, eventType: CartEventType): number {
  if (isAdding(eventType)) return current + 1;
  return eventType === cartEventTypes.decrement ? Math.max(current - 1, 0) : 0;
}

/** The request for one or several presses. Where they went both ways, it tells of their sum. */
function requestFor({ params, details }: LineChange, held: number) {
  const { quantity } = params;
  const pressedPlus = isAdding(details.eventType);
  if (quantity > held || (quantity === held && quantity > 0 && pressedPlus)) {
    const eventType = pressedPlus ? details.eventType : cartEventTypes.increment;
    return addToCartV2(params, { ...details, eventType });
  }
  const eventType = pressedPlus ? cartEventTypes.decrement : details.eventType;
  return removeFromCartV2(params, { ...details, eventType });
}

/** Sets a line to its quantity. Gives what to tell the customer if that failed. */
export async function setQuantity(
  service: Conversation,
  change: LineChange,
): Promise<string | undefined> {
  const held = service.held(change.params.product_sku)?.quantity ?? 0;
  const failure = await service.send(requestFor(change, held));
  if (!failure) return undefined;
  // The change may have been made by now, or the box is not what we took it for.
  void service.read(change.params);
  return complaintOf(failure, undefined, change.params.quantity);
}
