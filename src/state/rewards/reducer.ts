import {
  itemsOf,
  type ContentReply,
  type PageSection,
  type SectionContent,
} from '@/services/content';
import { createReducer, STATES, type Failure, type RequestState } from '../contract';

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
  rewards?: readonly SectionContent[];
  pageHeader?: string;
  pageDescription?: string;
  credits?: { referrals?: readonly never[] };
}

const sectionOf = ({ data }: ContentReply): PageSection | undefined => {
  const [page] = itemsOf(data.dynamicPageCollection);
  const [section] = itemsOf(page?.pageSectionsCollection);
  return section?.__typename === 'PageSection' ? section : undefined;
};

export const rewardsReducer = createReducer<RewardsState>(
  { credits: { referrals: [] } },
  {
    'rewards/REWARDS_FETCHING': (state) => ({ ...state, state: STATES.FETCHING }),
    'rewards/SET_REWARDS': (state, { reply }) => {
      const section = sectionOf(reply);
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
  },
);
