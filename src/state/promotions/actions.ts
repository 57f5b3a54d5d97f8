/*
 * Builds the actions for three requests: reading what a customer can give away, sending a free box
 * and inviting a friend. Each request names the creators for its success and its failure, and the
 * reducer keeps the three outcomes apart. The two sending requests are marked as not idempotent
 * and carry a look-up, which can tell from data read afterwards whether the sending took effect.
 */
import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure, LookUp } from '../contract';
import { inReferrals } from '../rewards/referralActions';
import type { UserPromotionsModel } from './types';

declare module '../contract' {
  interface Actions {
    'promotions/FETCHING': Fetching;
    'promotions/SET': { promotions: UserPromotionsModel };
    'promotions/ERROR': { error: Failure };
    'promotions/FREE_BOX_FETCHING': Fetching;
    'promotions/SET_FREE_BOX': { freeBox: unknown };
    'promotions/FREE_BOX_ERROR': { error: Failure };
    'promotions/FREE_BOX_CLEAR_STATE': {};
    'promotions/FREE_BOX_CLEAR_ERROR': {};
    'promotions/FREE_BOX_LEAD_FETCHING': Fetching;
    'promotions/FREE_BOX_LEAD_SET': {};
    'promotions/FREE_BOX_LEAD_ERROR': { error: Failure };
    'promotions/FREE_BOX_LEAD_CLEAR': {};
  }
}

const { anything, number, optional, record, text } = shape;

/**
 * Shared by the fetch and by the look-up for free boxes, so both read the same address and hold
 * the reply to the same shape. Each part of the reply may be missing.
 */
const promotionsOf = (userId: number) => ({
  url: `${config.apiBaseUrl}/user/${userId}/promotion`,
  none: {},
  numbers: ['freebox.remaining', 'giveget.get', 'giveget.give'],
  expects: record({
    freebox: optional(record({ remaining: optional(number) })),
    giveget: optional(
      record({ give: optional(number), get: optional(number), shareable_url: optional(text) }),
    ),
  }),
});

/**
 * Reloading leaves the promotions already in the state in place until setPromotions replaces them.
 */
export const fetchPromotions = (userId: number): ActionOf<'promotions/FETCHING'> => ({
  type: 'promotions/FETCHING',
  fetch: {
    ...promotionsOf(userId),
    nextAction: setPromotions,
    errorAction: setPromotionError,
  },
});

export const setPromotions = (promotions: UserPromotionsModel): ActionOf<'promotions/SET'> => ({
  type: 'promotions/SET',
  promotions,
});

/**
 * Promotions from an earlier success stay in the state beside the error.
 */
export const setPromotionError = (error: Failure): ActionOf<'promotions/ERROR'> => ({
  type: 'promotions/ERROR',
  error,
});

/**
 * Reads the promotions again and infers from the count whether a box has gone out. The count alone
 * says nothing, hence the need for the one from before.
 */
const inFreeBoxCount = (userId: number): LookUp => ({
  ...promotionsOf(userId),
  needsBefore: true,
  // With 3 before and 2 now the answer is true; with 3 both times it is false. A missing count is
  // taken as 0, so when both are missing nothing counts as sent.
  replyFrom: ({ freebox: now }: UserPromotionsModel, { freebox: before }: UserPromotionsModel) =>
    (now?.remaining ?? 0) < (before?.remaining ?? 0),
});

/** Gives one of the customer's counted free boxes away. */
export const sendFreeBoxEmail = (
  userId: number,
  email: string,
): ActionOf<'promotions/FREE_BOX_FETCHING'> => ({
  type: 'promotions/FREE_BOX_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/user/${userId}/promotion/freebox`,
    verb: 'post',
    params: { email },
    // A second one would cost another box, or be refused because the first has arrived.
    isIdempotent: false,
    expects: anything,
    lookUp: inFreeBoxCount(userId),
    nextAction: setFreeBox,
    errorAction: setFreeBoxError,
  },
});

/**
 * The reply stays unknown because the request accepts anything; it is stored unread.
 */
export const setFreeBox = (freeBox: unknown): ActionOf<'promotions/SET_FREE_BOX'> => ({
  type: 'promotions/SET_FREE_BOX',
  freeBox,
});

/**
 * Replaces the whole free box part of the state, so the reply of an earlier sending goes as the
 * error comes in.
 */
export const setFreeBoxError = (error: Failure): ActionOf<'promotions/FREE_BOX_ERROR'> => ({
  type: 'promotions/FREE_BOX_ERROR',
  error,
});

/**
 * Resets only the fetch state: an error or a reply that is stored stays.
 */
export const clearFreeBoxFetchState = (): ActionOf<'promotions/FREE_BOX_CLEAR_STATE'> => ({
  type: 'promotions/FREE_BOX_CLEAR_STATE',
});

/**
 * Goes further than clearFreeBoxFetchState: the error and the reply are dropped, and the fetch
 * state is reset as well.
 */
export const clearFreeBoxError = (): ActionOf<'promotions/FREE_BOX_CLEAR_ERROR'> => ({
  type: 'promotions/FREE_BOX_CLEAR_ERROR',
});

/** Invites a friend. There is no limit to these. */
export const sendFreeBoxLead = (
  userId: number,
  email: string,
): ActionOf<'promotions/FREE_BOX_LEAD_FETCHING'> => ({
  type: 'promotions/FREE_BOX_LEAD_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/coupon/giveget/lead`,
    verb: 'post',
    params: { referral_email: email, user_id: userId },
    isIdempotent: false,
    expects: anything,
    lookUp: inReferrals(userId, email),
    nextAction: setFreeBoxLead,
    errorAction: setFreeBoxLeadError,
  },
});

/**
 * Takes no reply, as nothing of it is kept; the success state is all that the reducer records.
 */
export const setFreeBoxLead = (): ActionOf<'promotions/FREE_BOX_LEAD_SET'> => ({
  type: 'promotions/FREE_BOX_LEAD_SET',
});

/**
 * Separate from setFreeBoxError, so a failed invitation does not show up as a failed free box.
 */
export const setFreeBoxLeadError = (
  error: Failure,
): ActionOf<'promotions/FREE_BOX_LEAD_ERROR'> => ({
  type: 'promotions/FREE_BOX_LEAD_ERROR',
  error,
});

/**
 * Leaves the invitation with no state at all, unlike the free box, whose state goes back to
 * DEFAULT.
 */
export const clearFreeBoxLeadState = (): ActionOf<'promotions/FREE_BOX_LEAD_CLEAR'> => ({
  type: 'promotions/FREE_BOX_LEAD_CLEAR',
});
