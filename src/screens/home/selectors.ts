import { STATES, type RootState } from '@/state/contract';
import { selectDiscountsStatus } from '@/state/coupon/selectors';
import { selectHasGoodCard } from '@/state/payment/selectors';
import { selectHasUserFailed } from '@/state/user/selectHasUserFailed';

const { ERROR, FETCHING, SUCCESS } = STATES;

/** A subscriber's orders, card, coupon and promotions are asked for together. Was it in this run? */
export const selectWasAsked = (state: RootState): boolean => !!state.promotionsReducer.state;

/** How the upcoming orders stand, whatever is held of them. */
export function selectOrdersStatus(state: RootState): 'awaited' | 'failed' | 'known' {
  const request = state.deliveryReducer.upcomingDeliveries?.state;
  if (request === FETCHING) return 'awaited';
  if (request === ERROR || (!selectWasAsked(state) && selectHasUserFailed(state))) return 'failed';
  return request === SUCCESS ? 'known' : 'awaited';
}

/** Card, coupon and promotions decide on the banners. A restart brings back none of them. */
export function selectAreOffersAwaited(state: RootState): boolean {
  const { promotionsReducer, paymentReducer, couponReducer } = state;
  if (!selectWasAsked(state)) return !selectHasUserFailed(state);
  return (
    [promotionsReducer.state, paymentReducer.state, couponReducer.state].includes(FETCHING) ||
    selectDiscountsStatus(state) === 'loading'
  );
}

/** Whether the customer is invited to share; nothing while that is being found out. */
export function selectIsInvited(state: RootState): boolean | undefined {
  const hasPromotions = Object.keys(state.promotionsReducer.promotions ?? {}).length > 0;
  if (!hasPromotions || !selectHasGoodCard(state)) return false;
  const request = state.couponReducer.state;
  return request === FETCHING ? undefined : request === SUCCESS;
}
