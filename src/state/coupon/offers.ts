import { STATES, type RootState } from '../contract';
import { selectHasUserFailed } from '../user/selectHasUserFailed';
import { selectDiscountsStatus } from './selectors';

/** A subscriber's orders, card, coupon and promotions are asked for together. Was it in this run? */
export const selectWasAsked = (state: RootState): boolean => !!state.promotionsReducer.state;

/** Card, coupon and promotions decide on the banners. A restart brings back none of them. */
export function selectAreOffersAwaited(state: RootState): boolean {
  const { promotionsReducer, paymentReducer, couponReducer } = state;
  if (!selectWasAsked(state)) return !selectHasUserFailed(state);
  return (
    [promotionsReducer.state, paymentReducer.state, couponReducer.state].includes(
      STATES.FETCHING,
    ) || selectDiscountsStatus(state) === 'loading'
  );
}
