/*
 * Requests the preview meals for the visitor's first box and reads them back from the store. Both
 * sides find an entry by the same three keys: PLAN_MEALS, the preview date and the L2 category of
 * the chosen plan. The read side never starts a request; that takes a call of the function that
 * useReloadPreviewProducts returns. Without a date no meals can be requested, so the user record
 * has to load first.
 */
import { usePlanInfo } from '@/hooks/plan';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { useReloadUser } from '@/hooks/useReloadUser';
import { STATES } from '@/state/contract';
import { getFacilityLabel } from '@/state/delivery/getFacilityLabel';
import { getFlexSubscription } from '@/state/delivery/subscriber';
import type { ProductModel } from '@/state/products/model';
import { DEFAULT_PROVINCE } from '@/state/products/pricing';
import { fetchProductsByCategoryCodeV2 } from '@/state/productsV2/actions';
import { L2_PLAN_CATEGORIES_V2_UPSELL, type ParentPlan } from '@/state/upsell/constants';
import { selectFirstDate } from '@/state/upsell/firstDate';
import { selectSignupPlan } from '@/state/upsell/signupPlan';
import { selectHasUserFailed } from '@/state/user/selectHasUserFailed';
import { buildProductsV2Request, PLAN_MEALS } from './buildProductsV2Request';

/**
 * One shared array keeps the products reference stable between renders while there is nothing to
 * show.
 */
const NONE: readonly ProductModel[] = [];

/**
 * Empty until the user record is there, which the hooks below treat as having no date yet.
 */
export const useEarliestDeliveryDate = (): string =>
  useAppSelector((state) => state.userReducer.user?.earliest_delivery_date ?? '');

/** The date of the first box. The preview is requested and stored under it. */
export function usePreviewDate(): string {
  // Read before the fallback is needed, because a hook on the right of ?? would run only in some
  // renders.
  const earliest = useEarliestDeliveryDate();
  return useAppSelector((state) => selectFirstDate(state, 'signup').date) ?? earliest;
}

/** The meals that the questionnaire shows as a preview. */
export function usePreviewProducts(parentPlan: ParentPlan) {
  const deliveryDate = usePreviewDate();
  const category = L2_PLAN_CATEGORIES_V2_UPSELL[parentPlan];
  const entry = useAppSelector(
    (state) => state.productsV2Reducer[PLAN_MEALS]?.[deliveryDate]?.[category],
  );
  // Without a date there is no entry that could carry an error, so a failed user record has to
  // count as the failure.
  const isWeekMissing = useAppSelector(selectHasUserFailed) && !deliveryDate;
  // Meals that are already held outrank an error, so a failed refresh does not take them off the
  // screen.
  const hasFailed = !entry?.products && (isWeekMissing || entry?.state === STATES.ERROR);
  // An entry that does not exist yet counts as loading, so the preview shows as loading even
  // before the first request is sent.
  return {
    deliveryDate,
    products: entry?.products ?? NONE,
    isLoading: !entry?.products && !hasFailed,
    hasFailed,
  };
}

export function useReloadPreviewProducts(parentPlan: ParentPlan): () => void {
  const store = useAppStore();
  const deliveryDate = usePreviewDate();
  const plan = usePlanInfo();
  const reloadUser = useReloadUser();
  return () => {
    // The next week is in the visitor's record. The funnel calls this again once that has loaded.
    if (!deliveryDate) {
      // Reloads the record only after a failure. While it is still loading, the call does nothing.
      if (selectHasUserFailed(store.getState())) reloadUser();
      return;
    }
    // Read at the time of the call, not of the render, so that the check for a running request
    // sees the latest state.
    const { userReducer, deliveryReducer, productsV2Reducer } = store.getState();
    const { user, isAnonymous } = userReducer;
    const categoryCode = L2_PLAN_CATEGORIES_V2_UPSELL[parentPlan];
    const held = productsV2Reducer[PLAN_MEALS]?.[deliveryDate]?.[categoryCode];
    // Keeps repeated calls from doubling a request that is under way.
    if (held?.state === STATES.FETCHING) return;
    const request = buildProductsV2Request({
      categoryCode,
      deliveryDate,
      facility: getFacilityLabel(deliveryReducer.deliveryDate, deliveryReducer.userDeliveryDates),
      plan,
      planCode: selectSignupPlan(store.getState()).code,
      postalCode: user?.default_postal_code,
      province: isAnonymous ? DEFAULT_PROVINCE : user?.province_code,
      userPortionNumber: getFlexSubscription(user)?.product?.number_of_portions,
      userTransitDays: user?.carrier_transit_days,
    });
    store.dispatch(fetchProductsByCategoryCodeV2(request));
  };
}
