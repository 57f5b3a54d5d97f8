import { getWeekNumberFromDate } from '@/formatting/weeks';
import { madeOnce } from '@/formatting/madeOnce';
import { isSoldByTheServing, type PricedItem } from '@/state/products/perServing';
import { checkAlgoliaV3Index, remoteConfigKeys } from '@/state/remoteConfig/keys';
import { selectPlanPricePerPortion } from '@/state/upsell/selectors';
import { useRemoteConfigValue } from '../remoteConfig';
import { useAppSelector } from '../store';
import { useHasActiveSubscription } from '../user';

/** Every card of a menu asks for the week of the same date. */
const weekOf = madeOnce(getWeekNumberFromDate);

/** Whether the week of a delivery date is served by the current catalogue, not by the older one. */
export const useCheckAlgoliaV3Index = (date: string | undefined): boolean =>
  checkAlgoliaV3Index(useRemoteConfigValue(remoteConfigKeys.USE_ALGOLIA_V3_INDEX), weekOf(date));

/** Dollars a serving in the customer's plan; absent while that is not known. */
export const useSubscribedPlanPricing = (): number | undefined =>
  useAppSelector(selectPlanPricePerPortion);

/** Whether the price of a product or of a cart's line is shown as what it adds to the plan's. */
export function useIncrementalPricePerServing(item: PricedItem | null | undefined): boolean {
  const isSwitchedOn = !!useRemoteConfigValue(remoteConfigKeys.INCREMENTAL_PRICE_PER_SERVING);
  const isSubscriber = useHasActiveSubscription();
  return isSwitchedOn && isSubscriber && isSoldByTheServing(item);
}
