import { useEffect } from 'react';

import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { setSelectedPlan } from '@/state/upsell/actions';
import { L1_PLAN_CATEGORIES_CONTENTFUL, type ParentPlan } from '@/state/upsell/constants';
import { selectChosenCard } from './recommendations';

/** Keeps the selected plan in step with the answers, once they have brought recommendations. */
export function useMealKitSelected(parentPlan: ParentPlan): void {
  const dispatch = useAppDispatch();
  const card = useAppSelector((state) =>
    parentPlan === L1_PLAN_CATEGORIES_CONTENTFUL.READY_TO_COOK
      ? selectChosenCard(state)
      : undefined,
  );
  useEffect(() => {
    if (card) dispatch(setSelectedPlan(card, true));
  }, [dispatch, card]);
}
