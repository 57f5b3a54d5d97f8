/*
 * Shows what the given plan costs per week, in a live region so that screen readers can announce a
 * new total. A placeholder replaces the total only while the store's selected plan is being
 * fetched and the given plan has no prices, so a known total stays visible during a refresh.
 */
import { View } from 'react-native';

import { useLiveText } from '@/components/kit/announce';
import { TextItemSkeleton } from '@/components/kit/placeholders/TextItemSkeleton';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { formatFlexProductDetails } from '@/state/upsell/formatSubscription';
import type { PlanModel } from '@/state/upsell/types';

export function WeeklyTotal({ plan }: { plan?: PlanModel }) {
  // Only the state of the store's plan is used here; the price comes from the plan prop.
  const isPricing = useAppSelector(
    (state) => state.upsellReducer.selectedPlan?.state === STATES.FETCHING,
  );
  const isAwaited = isPricing && !plan?.pricing;
  const total = formatFlexProductDetails(plan).totalCostPerWeek;
  // Gets false while the price is awaited, so that the text made from a plan without prices isn't
  // taken for a total.
  const live = useLiveText(!isAwaited && total, 'total');
  return (
    <View aria-live={live} style={tailwind('p-3 bg-teal-lightest rounded-md')}>
      <BaseText
        text={translate('flexSubscriptionDetails.subscription.card.title.totalCostPerWeek')}
        classes="text-sm"
      />
      {isAwaited ? (
        <TextItemSkeleton width="60%" marginVertical={3} />
      ) : (
        <TitleText text={total} classes="text-lg" />
      )}
    </View>
  );
}
