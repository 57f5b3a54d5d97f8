import { getWeekNumberFromDate } from '@/formatting/weeks';
import { memoize } from '@/utilities/memoize';
import { isAddOn, kindOf, type ProductOrLine } from '@/state/products/kinds';
import { checkAlgoliaV3Index, remoteConfigKeys } from '@/state/remoteConfig/keys';
import { selectPlanPricePerPortion } from '@/state/upsell/selectors';
import { useRemoteConfigValue } from '../remoteConfig';
import { useAppSelector } from '../store';
import { useHasActiveSubscription } from '../user';

/** Every card of a menu asks for the week of the same date. */
const weekOf = memoize(getWeekNumberFromDate);

/** Whether the week of a delivery date is served by the current catalogue, not by the older one. */
export const useCheckAlgoliaV3Index = (date: string | undefined): boolean =>
  checkAlgoliaV3Index(useRemoteConfigValue(remoteConfigKeys.USE_ALGOLIA_V3_INDEX), weekOf(date));

/** Dollars that a serving costs in the customer's plan. Absent while the plans are not known. */
export const useSubscribedPlanPricing = (): number | undefined =>
  useAppSelector(selectPlanPricePerPortion);

/** Whether the price of a product or of a cart's line is told by the serving. */
export function useIncrementalPricePerServing(item: ProductOrLine | null | undefined): boolean {
  const isSwitchedOn = !!useRemoteConfigValue(remoteConfigKeys.INCREMENTAL_PRICE_PER_SERVING);
  const isSubscriber = useHasActiveSubscription();
  return isSwitchedOn && isSubscriber && !isAddOn(kindOf(item));
}
