/*
 * Builds the actions around redeeming a gift card; the request names the actions that carry its
 * success or failure onwards. Redeeming twice is not harmless, so the request is marked as not
 * idempotent and brings a look-up that can tell from the store credit whether it went through.
 */
import { inCents } from '@/formatting/money';
import { config } from '@/services/config';
import { encodePathSegment } from '@/utilities/encodePathSegment';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure, LookUp } from '../contract';
import { creditOf, type ApiCredit } from '../user/actions';

declare module '../contract' {
  interface Actions {
    'giftCard/FETCHING': Fetching;
    'giftCard/SET': { giftCard: RedeemedGiftCard };
    'giftCard/ERROR': { error: Failure };
    'giftCard/CLEAR_ERROR': {};
  }
}

/** Kept as received. */
export interface RedeemedGiftCard {
  /** Dollars. */
  amount_redeemed: number | string;
}

const inCredit = (userId: number): LookUp => ({
  ...creditOf(userId),
  needsBefore: true,
  // A credit that rose from 10.00 to 35.00 gives 3500 - 1000 = 2500 cents, so 25 dollars redeemed.
  // Without a rise the result is false, not a reply. Whole cents avoid the remainders of
  // subtracting fractions.
  replyFrom: (now: ApiCredit, before: ApiCredit) => {
    const cents = inCents(now.credit_amount) - inCents(before.credit_amount);
    return cents > 0 && { amount_redeemed: cents / 100 };
  },
});

/** Turns a gift card into store credit. */
export const fetchGiftCard = (code = '', userId: number): ActionOf<'giftCard/FETCHING'> => ({
  type: 'giftCard/FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/giftcard/${encodePathSegment(code.trim())}/redeem`,
    verb: 'post',
    params: { redeemer_user_id: userId },
    isIdempotent: false,
    expects: shape.record({ amount_redeemed: shape.amount }),
    lookUp: inCredit(userId),
    reachesFar: true,
    nextAction: setGiftCard,
    errorAction: setGiftCardError,
  },
});

/**
 * May stand below the request that names it, because it is read only when that function is called.
 */
const setGiftCard = (giftCard: RedeemedGiftCard): ActionOf<'giftCard/SET'> => ({
  type: 'giftCard/SET',
  giftCard,
});

export const setGiftCardError = (error: Failure): ActionOf<'giftCard/ERROR'> => ({
  type: 'giftCard/ERROR',
  error,
});

/** Also leaves the confirmation, so that another card can be redeemed. */
export const clearGiftCardError = (): ActionOf<'giftCard/CLEAR_ERROR'> => ({
  type: 'giftCard/CLEAR_ERROR',
});
