import { STATES, type RootState } from '@/state/contract';
import { selectWasAsked } from '@/state/coupon/offers';
import { selectHasGoodCard } from '@/state/payment/selectors';
import { selectHasUserFailed } from '@/state/user/selectHasUserFailed';

const { ERROR, FETCHING, SUCCESS } = STATES;

/** How the upcoming orders stand, whatever is held of them. */
export function selectOrdersStatus(state: RootState): 'awaited' | 'failed' | 'known' {
  const request = state.deliveryReducer.upcomingDeliveries?.state;
  if (request === FETCHING) return 'awaited';
  if (request === ERROR || (!selectWasAsked(state) && selectHasUserFailed(state))) return 'failed';
  return request === SUCCESS ? 'known' : 'awaited';
}

/** Whether the customer is invited to share; nothing while that is being found out, or can't be. */
export function selectIsInvited(state: RootState): boolean | undefined {
  const hasPromotions = Object.keys(state.promotionsReducer.promotions ?? {}).length > 0;
  if (!hasPromotions || !selectHasGoodCard(state)) return false;
  return state.couponReducer.state === SUCCESS || undefined;
}
