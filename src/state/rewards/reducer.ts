/*
 * Holds the rewards page and the referral credits in one state, though they come from separate
 * requests. The page uses `state` and `error` at the top, while the amounts, the invitations and
 * the reminders keep request states of their own inside `credits`, so one can fail while the
 * others stay usable. Changes to the credits go through `withCredits`, which merges them, so the
 * answers may arrive in any order without wiping one another.
 */
import { firstSectionOf, itemsOf, type SectionContent } from '@/services/content';
import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import type { ApiReferral, Credits, Nudge, Referral } from './types';

declare module '../contract' {
  interface RootState {
    rewardsReducer: RewardsState;
  }
}

/** The offers of the Rewards tab, and what the person earned by inviting friends. */
export interface RewardsState {
  /** Of the page request, as is `error`. */
  state?: RequestState;
  error?: Failure;
  /**
   * Absent before the page has come, and also when the page has no section.
   */
  rewards?: readonly SectionContent[];
  pageHeader?: string;
  pageDescription?: string;
  credits?: Credits;
}

/**
 * Fills in what the service may leave out: a missing amount counts as 0, and without a flag the
 * reminder is on offer. The request state is not part of the reply, so the caller supplies it.
 */
const toReferral = (referral: ApiReferral, state: RequestState): Referral => ({
  id: referral.id,
  promotionId: referral.promotion_id ?? '',
  amount: referral.amount_user_get ?? 0,
  email: referral.lead_email,
  status: referral.status ?? '',
  state,
  isNudgeAvailable: referral.is_nudge_available ?? true,
});

/**
 * Without the inner spread, new amounts would drop the invitations and the other way round. It
 * also works after a clear, when `credits` is absent, since spreading undefined adds nothing.
 */
const withCredits = (state: RewardsState, changes: Credits): RewardsState => ({
  ...state,
  credits: { ...state.credits, ...changes },
});

/** A reminder that is still on its way must not be sent a second time. */
const reminderOf = ({ credits }: RewardsState, email: string): RequestState =>
  credits?.referrals?.some((row) => row.email === email && row.state === STATES.FETCHING)
    ? STATES.FETCHING
    : STATES.DEFAULT;

/** A friend who was invited under two promotions has two rows, and one mailbox. */
const withReminder = (state: RewardsState, { email }: Nudge, changes: Partial<Referral>) =>
  withCredits(state, {
    referrals: state.credits?.referrals?.map((row) =>
      row.email === email ? { ...row, ...changes } : row,
    ),
  });

/**
 * At the start there is an empty list of referrals, while after `rewards/CLEAR` there are no
 * `credits` at all, so readers must allow for both.
 */
export const rewardsReducer = createReducer<RewardsState>(
  { credits: { referrals: [] } },
  {
    'rewards/REWARDS_FETCHING': (state) => ({ ...state, state: STATES.FETCHING }),
    'rewards/SET_REWARDS': (state, { reply }) => {
      // Having no section is a valid answer: the request then ends as SUCCESS without offers. A
      // null title or description becomes undefined.
      const section = firstSectionOf(reply.data);
      return {
        ...state,
        state: STATES.SUCCESS,
        rewards: section && itemsOf(section.contentCollection),
        pageHeader: section?.title ?? undefined,
        pageDescription: section?.description ?? undefined,
      };
    },
    'rewards/CLEAR': () => ({}),
    'rewards/ERROR': (state, { error }) => ({ ...state, state: STATES.ERROR, error }),

    'rewards/VESSIMO_CREDITS_FETCHING': (state) => withCredits(state, { state: STATES.FETCHING }),
    'rewards/SET_VESSIMO_CREDITS': (state, { received, pending }) =>
      withCredits(state, { state: STATES.DEFAULT, received, pending }),
    'rewards/FETCH_VESSIMO_CREDITS_ERROR': (state) => withCredits(state, { state: STATES.ERROR }),

    'rewards/USER_REFERRALS_FETCHING': (state) =>
      withCredits(state, { referralsState: STATES.FETCHING }),
    'rewards/SET_USER_REFERRALS': (state, { referrals }) =>
      withCredits(state, {
        referralsState: STATES.DEFAULT,
        referrals: referrals.map((referral) =>
          toReferral(referral, reminderOf(state, referral.lead_email)),
        ),
      }),
    'rewards/FETCH_USER_REFERRALS_ERROR': (state) =>
      withCredits(state, { referralsState: STATES.ERROR }),

    'rewards/SET_USER_REFERRAL_NUDGE_FETCHING': (state, { prevParams }) =>
      withReminder(state, prevParams, { state: STATES.FETCHING }),
    'rewards/SET_USER_REFERRAL_NUDGE_STATUS': (state, { prevParams }) =>
      withReminder(state, prevParams, { state: STATES.DEFAULT, isNudgeAvailable: false }),
    'rewards/SET_USER_REFERRAL_NUDGE_ERROR': (state, { prevParams }) =>
      withReminder(state, prevParams, { state: STATES.ERROR }),
  },
);
