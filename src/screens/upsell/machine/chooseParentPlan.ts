import type { StoreAccess } from '@/state/contract';
import { setParentPlan } from '@/state/upsell/actions';
import { L1_PLAN_CATEGORIES_CONTENTFUL, type ParentPlan } from '@/state/upsell/constants';
import { withdrawReadyToEatCode } from './requests';

/** The answers are kept for each kind, in case the visitor switches back. */
export function chooseParentPlan(store: StoreAccess, kind: ParentPlan): void {
  store.dispatch(setParentPlan(kind));
  if (kind === L1_PLAN_CATEGORIES_CONTENTFUL.READY_TO_COOK) withdrawReadyToEatCode(store);
}
