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

/** Asks for the rewards page, every time anew: who is signed in may have changed. */
export const fetchRewardsContent = (query: string): ActionOf<'rewards/REWARDS_FETCHING'> => ({
  type: 'rewards/REWARDS_FETCHING',
  fetch: {
    ...contentRequest(query),
    nextAction: setRewardsData,
    errorAction: setRewardsError,
  },
});

/** Throws for a reply without content, which ends the request in its error action. */
const setRewardsData = (reply: ContentReply): ActionOf<'rewards/SET_REWARDS'> => ({
  type: 'rewards/SET_REWARDS',
  reply: requireContent(reply),
});

export const setRewardsError = (error: Failure): ActionOf<'rewards/ERROR'> => ({
  type: 'rewards/ERROR',
  error,
});

export const clearRewards = (): ActionOf<'rewards/CLEAR'> => ({ type: 'rewards/CLEAR' });
