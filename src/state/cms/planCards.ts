import { itemsOf, type Collection, type PlanCard } from '@/services/content';
import type { RootState } from '../contract';

/** The plan cards of the app's own plan page, once they have arrived. */
export const planCardsOf = ({ cmsReducer }: RootState): Collection<PlanCard> | undefined =>
  itemsOf(cmsReducer.planCardCollection?.planPageCollection)[0]?.plansContainerCollection ??
  undefined;
