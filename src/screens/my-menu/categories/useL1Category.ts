/*
 * Finds one top-level category of the selected week in the store, and asks for that week's
 * categories if nobody has yet. The state of the request becomes flags that hold only while the
 * category is not found, so one that is there stays in view through a later fetch or failure.
 */
import { useEffect } from 'react';

import { useSelectedDeliveryDate } from '@/hooks/delivery';
import { usePlanInfo } from '@/hooks/plan';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { fetchCategories } from '@/state/categories/actions';
import { selectCategories, selectCategoriesState } from '@/state/categories/selectors';
import type { CategoryModel } from '@/state/categories/types';
import { STATES } from '@/state/contract';

/** A top-level category of the selected week, by its code or by a slug in any letter case. */
export function useL1Category(code: string | undefined, slug?: string) {
  const dispatch = useAppDispatch();
  const deliveryDate = useSelectedDeliveryDate();
  const plan = usePlanInfo();
  const category = useAppSelector((state) =>
    selectCategories(state, deliveryDate).find((each) => each.code === code || goesBy(each, slug)),
  );
  const request = useAppSelector((state) => selectCategoriesState(state, deliveryDate));
  const retry = () => dispatch(fetchCategories({ deliveryDate, plan }));
  useEffect(() => {
    // Only a week without a request state is asked for here. After a failure there is one, so the
    // next attempt is left to `retry`.
    if (deliveryDate && !request) dispatch(fetchCategories({ deliveryDate, plan }));
  }, [deliveryDate, dispatch, plan, request]);
  return {
    category,
    isLoading: !category && request === STATES.FETCHING,
    hasFailed: !category && request === STATES.ERROR,
    retry,
  };
}

/**
 * The code counts as a slug too: "3mkmain" finds "3MKMain". Without a slug nothing matches.
 */
const goesBy = ({ code, slugs }: CategoryModel, slug: string | undefined): boolean =>
  !!slug &&
  [code, ...Object.values(slugs ?? {})].some((name) => name?.toLowerCase() === slug.toLowerCase());
