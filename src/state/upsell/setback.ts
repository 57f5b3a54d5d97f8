import { getErrorFromResponse, isApiResponse } from '../apiErrors';
import type { RootState } from '../contract';
import { CARD_REFUSALS, ERROR_CODES } from '../errorCodes';
import { selectAvailableDeliveryDates } from '../user/cycles';
import type { SubscriptionBody } from './actions';
import type { SubscribeOutcome } from './subscribe';

/** Why there is no subscription yet, as far as that decides how it goes on. */
export type Setback =
  | { about: 'coupon'; reason: unknown }
  /** The first date can no longer be had. */
  | { about: 'date' }
  | { about: 'card'; code: string }
  /** Something stands against it that the customer's record may explain. */
  | { about: 'conflict' }
  | { about: 'nothingKnown' };

const CONFLICT = 409;

const isAboutCoupon = (code?: string): boolean =>
  !!code && (code.includes('coupon') || code === ERROR_CODES.COUPON_ALREADY_USED);

export const isAboutDate = (code?: string): boolean =>
  !!code?.startsWith(ERROR_CODES.DELIVERY_DATE_UNAVAILABLE);

const isOffered = (state: RootState, date?: string): boolean =>
  selectAvailableDeliveryDates(state, state.userReducer.address?.postalCode).some(
    ({ delivery_date }) => delivery_date === date,
  );

/** Reads the store as the attempt to subscribe with that body has left it. */
export function setbackOf(
  outcome: Exclude<SubscribeOutcome, 'subscribed'>,
  state: RootState,
  sent: SubscriptionBody,
): Setback {
  const { couponReducer, upsellReducer } = state;
  const isCheck = outcome === 'couponRefused';
  const error = isCheck ? couponReducer.coupon.error : upsellReducer.flex?.error;
  // A check that got no answer says nothing about the coupon: nobody loses a discount to that.
  if (isCheck && (!error || typeof error === 'string')) return { about: 'coupon', reason: error };
  const code = getErrorFromResponse(error);
  if (isAboutCoupon(code)) return { about: 'coupon', reason: code };
  if (isAboutDate(code) && !isOffered(state, sent.initial_cycle_date)) return { about: 'date' };
  if (code && CARD_REFUSALS.includes(code)) return { about: 'card', code };
  const isConflict = isApiResponse(error) && error.response.status === CONFLICT;
  return { about: isConflict ? 'conflict' : 'nothingKnown' };
}
