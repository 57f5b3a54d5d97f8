/*
 * Makes the requests for what a customer's invitations have earned, for who was invited, and for
 * sending a reminder. One description of the invitation list, `referralsOf`, serves the plain
 * request and also two look-ups, which read the list to find out whether something that was sent
 * has taken effect: an invitation in `inReferrals`, a reminder in `sendUserReferralNudge`. The
 * reminder's actions carry `prevParams` from start to end, because the reducer finds the rows by
 * the email in it.
 */
import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure, LookUp } from '../contract';
import { brokenEntries } from '../readable';
import type { ApiReferral, Nudge } from './types';

/**
 * The amounts may come as numbers or as text.
 */
interface ApiCredits {
  'total-credit-received': number | string;
  'total-credit-pending': number | string;
}

// None of these failures has an `error`: they are not reported, and sign nobody out.
declare module '../contract' {
  interface Actions {
    'rewards/VESSIMO_CREDITS_FETCHING': Fetching;
    'rewards/SET_VESSIMO_CREDITS': { received: number; pending: number };
    'rewards/FETCH_VESSIMO_CREDITS_ERROR': {};
    'rewards/USER_REFERRALS_FETCHING': Fetching;
    'rewards/SET_USER_REFERRALS': { referrals: readonly ApiReferral[] };
    'rewards/FETCH_USER_REFERRALS_ERROR': {};
    'rewards/SET_USER_REFERRAL_NUDGE_FETCHING': Fetching & { prevParams: Nudge };
    'rewards/SET_USER_REFERRAL_NUDGE_STATUS': { prevParams: Nudge };
    'rewards/SET_USER_REFERRAL_NUDGE_ERROR': { params: Failure; prevParams: Nudge };
  }
}

const { amount, anything, id, listOf, optional, record, text } = shape;

export const fetchVessimoCredits = (
  userId: number,
): ActionOf<'rewards/VESSIMO_CREDITS_FETCHING'> => ({
  type: 'rewards/VESSIMO_CREDITS_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/coupon/${userId}/achieved-amount`,
    none: { 'total-credit-received': 0, 'total-credit-pending': 0 } satisfies ApiCredits,
    expects: record({ 'total-credit-received': amount, 'total-credit-pending': amount }),
    nextAction: setVessimoCredits,
    errorAction: setVessimoCreditsError,
  },
});

/**
 * Turns both amounts into numbers, so that the store never holds text: "12.50" becomes 12.5.
 */
export const setVessimoCredits = (reply: ApiCredits): ActionOf<'rewards/SET_VESSIMO_CREDITS'> => ({
  type: 'rewards/SET_VESSIMO_CREDITS',
  received: Number(reply['total-credit-received']),
  pending: Number(reply['total-credit-pending']),
});

export const setVessimoCreditsError = (): ActionOf<'rewards/FETCH_VESSIMO_CREDITS_ERROR'> => ({
  type: 'rewards/FETCH_VESSIMO_CREDITS_ERROR',
});

/**
 * Only these fields are checked. The others of `ApiReferral` may be absent or null, and the
 * reducer fills them in.
 */
const aReferral = record({ id, lead_email: text, status: optional(text) });

/**
 * Broken entries are dropped and reported: of 3 with one broken, 2 go on. If all 3 are broken, the
 * list stays whole and fails `expects`, so an unreadable reply is not mistaken for a customer who
 * invited nobody.
 */
const referralsOf = (userId: number) => ({
  url: `${config.apiBaseUrl}/coupon/${userId}/user-referrals`,
  none: [],
  leavesOut: brokenEntries(aReferral, 'Invitations'),
  expects: listOf(aReferral),
});

/**
 * Case is ignored, so an address typed with capitals still finds its row. Where several rows
 * match, the first counts.
 */
const referralWith = (email: string, referrals: readonly ApiReferral[]): ApiReferral | undefined =>
  referrals.find(({ lead_email }) => lead_email.toLowerCase() === email.toLowerCase());

/** Tells whether an invitation has reached the service. */
export const inReferrals = (userId: number, email: string): LookUp => ({
  ...referralsOf(userId),
  needsBefore: true,
  // Only a new invitation counts. If the address was in the list before, the result is false; if
  // it is not there now, undefined; otherwise the row itself is the reply.
  replyFrom: (now: readonly ApiReferral[], before: readonly ApiReferral[]) =>
    !referralWith(email, before) && referralWith(email, now),
});

export const fetchUserReferrals = (
  userId: number,
): ActionOf<'rewards/USER_REFERRALS_FETCHING'> => ({
  type: 'rewards/USER_REFERRALS_FETCHING',
  fetch: {
    ...referralsOf(userId),
    nextAction: setUserReferrals,
    errorAction: setUserReferralsError,
  },
});

/**
 * Passes the rows on as the service gave them. The reducer converts them, since it must look in
 * its own state for reminders that are still on their way.
 */
export const setUserReferrals = (
  referrals: readonly ApiReferral[],
): ActionOf<'rewards/SET_USER_REFERRALS'> => ({
  type: 'rewards/SET_USER_REFERRALS',
  referrals,
});

export const setUserReferralsError = (): ActionOf<'rewards/FETCH_USER_REFERRALS_ERROR'> => ({
  type: 'rewards/FETCH_USER_REFERRALS_ERROR',
});

/** Reminds a friend of their invitation. */
export const sendUserReferralNudge = (
  userId: number,
  promotionId: Nudge['promotionId'],
  email: string,
): ActionOf<'rewards/SET_USER_REFERRAL_NUDGE_FETCHING'> => ({
  type: 'rewards/SET_USER_REFERRAL_NUDGE_FETCHING',
  prevParams: { promotionId, email },
  fetch: {
    url: `${config.apiBaseUrl}/coupon/giveget/send-nudge`,
    verb: 'post',
    params: { user_id: userId, promotion_id: promotionId, lead_email: email },
    retries: 2,
    expects: anything,
    lookUp: {
      ...referralsOf(userId),
      // Compares with false itself, because a missing row, or one whose flag is absent or null,
      // doesn't show that the reminder was sent.
      replyFrom: (now: readonly ApiReferral[]) =>
        referralWith(email, now)?.is_nudge_available === false,
    },
    nextActionParams: { promotionId, email } satisfies Nudge,
    nextAction: setUserReferralNudgeStatus,
    errorAction: sendUserReferralNudgeError,
  },
});

/**
 * The reply is ignored: which rows change follows from `prevParams` alone.
 */
export const setUserReferralNudgeStatus = (
  _: unknown,
  prevParams: Nudge,
): ActionOf<'rewards/SET_USER_REFERRAL_NUDGE_STATUS'> => ({
  type: 'rewards/SET_USER_REFERRAL_NUDGE_STATUS',
  prevParams,
});

/**
 * The failure is passed on as `params`, so this action has no `error` either and is treated like
 * the other failures here.
 */
export const sendUserReferralNudgeError = (
  params: Failure,
  prevParams: Nudge,
): ActionOf<'rewards/SET_USER_REFERRAL_NUDGE_ERROR'> => ({
  type: 'rewards/SET_USER_REFERRAL_NUDGE_ERROR',
  params,
  prevParams,
});
