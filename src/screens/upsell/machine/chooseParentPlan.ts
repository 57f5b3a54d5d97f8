import type { StoreAccess } from '@/state/contract';
import { setParentPlan } from '@/state/upsell/actions';
import { L1_PLAN_CATEGORIES_CONTENTFUL, type ParentPlan } from '@/state/upsell/constants';
import { withdrawReadyToEatCode } from './requests';

/** Each kind has answers of its own, and who comes back to it finds them. */
export function chooseParentPlan(store: StoreAccess, kind: ParentPlan): void {
  store.dispatch(setParentPlan(kind));
  if (kind === L1_PLAN_CATEGORIES_CONTENTFUL.READY_TO_COOK) withdrawReadyToEatCode(store);
}
