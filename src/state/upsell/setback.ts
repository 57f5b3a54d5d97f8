import { getErrorFromResponse, isApiResponse } from '../apiErrors';
import type { RootState } from '../contract';
import { CARD_REFUSALS, ERROR_CODES } from '../errorCodes';
import { selectAvailableDeliveryDates } from '../user/cycles';
import type { SubscriptionBody } from './actions';

export type SubscribeOutcome = 'subscribed' | 'couponRefused' | 'failed';

/** Why an attempt to subscribe failed. It decides what the page offers next. */
export type Setback =
  | { about: 'coupon'; reason: unknown }
  /** The first date is no longer available. */
  | { about: 'date' }
  | { about: 'card'; code: string }
  /** The customer's record may explain it, such as a subscription that already runs. */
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

/** Call it right after the attempt: it reads what that has left in the store. */
export function setbackOf(
  outcome: Exclude<SubscribeOutcome, 'subscribed'>,
  state: RootState,
  sent: SubscriptionBody,
): Setback {
  const { couponReducer, upsellReducer } = state;
  const isCheck = outcome === 'couponRefused';
  const error = isCheck ? couponReducer.coupon.error : upsellReducer.flex?.error;
  // A check without an answer says nothing about the coupon, so the customer keeps it.
  if (isCheck && (!error || typeof error === 'string')) return { about: 'coupon', reason: error };
  const code = getErrorFromResponse(error);
  if (isAboutCoupon(code)) return { about: 'coupon', reason: code };
  if (isAboutDate(code) && !isOffered(state, sent.initial_cycle_date)) return { about: 'date' };
  if (code && CARD_REFUSALS.includes(code)) return { about: 'card', code };
  const isConflict = isApiResponse(error) && error.response.status === CONFLICT;
  return { about: isConflict ? 'conflict' : 'nothingKnown' };
}
