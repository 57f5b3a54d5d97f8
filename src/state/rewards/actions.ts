import { contentRequest, requireContent, type ContentReply } from '@/services/content';
import type { ActionOf, Failure } from '../contract';

declare module '../contract' {
  interface Actions {
    'rewards/REWARDS_FETCHING': Fetching;
    'rewards/SET_REWARDS': { reply: ContentReply };
    'rewards/ERROR': { error: Failure };
    'rewards/CLEAR': {};
  }
}

export const ACTIONS = {
  FETCH_REWARDS: 'rewards/REWARDS_FETCHING',
  SET_REWARDS: 'rewards/SET_REWARDS',
  ERROR: 'rewards/ERROR',
  CLEAR: 'rewards/CLEAR',
} as const;

/** Asks for the rewards page, every time anew: who is signed in may have changed. */
export const fetchRewardsContent = (query: string): ActionOf<typeof ACTIONS.FETCH_REWARDS> => ({
  type: ACTIONS.FETCH_REWARDS,
  fetch: {
    ...contentRequest(query),
    nextAction: setRewardsData,
    errorAction: setRewardsError,
  },
});

/** Throws for a reply without content, which ends the request in its error action. */
export const setRewardsData = (reply: ContentReply): ActionOf<typeof ACTIONS.SET_REWARDS> => ({
  type: ACTIONS.SET_REWARDS,
  reply: requireContent(reply),
});

export const setRewardsError = (error: Failure): ActionOf<typeof ACTIONS.ERROR> => ({
  type: ACTIONS.ERROR,
  error,
});

export const clearRewards = (): ActionOf<typeof ACTIONS.CLEAR> => ({ type: ACTIONS.CLEAR });
