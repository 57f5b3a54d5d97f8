import { STATES, type RootState } from '../contract';
import { selectDeliveryDate } from '../delivery/selectors';
import { selectHasUserFailed } from '../user/selectHasUserFailed';
import { selectDiscountsStatus } from './selectors';

/**
 * Whether a subscriber's orders, card, coupon and promotions, which go together, were asked for in this run.
 */
export const selectWasAsked = (state: RootState): boolean => !!state.promotionsReducer.state;

/** The cart of the selected week tells by itself whether it has the discount. */
function selectIsFirstCartAwaited(state: RootState): boolean {
  const { cart, state: request } = state.cartReducer[selectDeliveryDate(state) ?? ''] ?? {};
  return !cart && request === STATES.FETCHING;
}

/** Card, coupon, promotions and box decide on the banners. A restart brings back none of them. */
export function selectAreOffersAwaited(state: RootState): boolean {
  const { promotionsReducer, paymentReducer, couponReducer } = state;
  if (!selectWasAsked(state)) return !selectHasUserFailed(state);
  return (
    [promotionsReducer.state, paymentReducer.state, couponReducer.state].includes(
      STATES.FETCHING,
    ) ||
    selectDiscountsStatus(state) === 'loading' ||
    selectIsFirstCartAwaited(state)
  );
}
