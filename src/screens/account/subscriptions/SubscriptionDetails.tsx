/*
 * Lists the subscription's details, with a button to edit them. The values come from two sources:
 * the plan in the price list and the subscription in the customer's record. They are gathered in
 * one map, and each row then decides for itself whether to show its value or a skeleton. If the
 * prices have failed and no plan is known, a failure notice follows the rows.
 */
import { useContext } from 'react';
import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { PricesFailure, useHavePricesFailed } from '@/components/plans/selection/PricesFailure';
import { getTranslatedDeliveryDay } from '@/formatting/weekdays';
import { useAccountNavigation } from '@/hooks/navigation';
import { useScheduledSubscription } from '@/hooks/plan';
import { useAppSelector } from '@/hooks/store';
import { useIsUserFetching } from '@/hooks/user';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { selectCurrentPlan } from '@/state/upsell/selectors';
import { formatFlexProductDetails } from '@/state/upsell/formatSubscription';
import { SubscriptionDataLine, type DetailKey } from './SubscriptionDataLine';

/**
 * Sets the order on the screen. A key that is missing here is not shown, even if it has a value.
 */
const ROWS: readonly DetailKey[] = [
  'name',
  'recipesPerWeek',
  'servings',
  'totalCostPerWeek',
  'deliveryDay',
];

/** These are in the price list, the others in the customer's record. */
const PRICED: readonly DetailKey[] = ['name', 'totalCostPerWeek'];

export function SubscriptionDetails() {
  const openInAccount = useAccountNavigation();
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  const subscription = useScheduledSubscription();
  const { currentPlan, parentPlan } = useAppSelector(selectCurrentPlan);
  const havePricesFailed = useHavePricesFailed();
  const pricesState = useAppSelector((state) => state.upsellReducer.selectedPlan?.state);
  // True while either source is loading. That alone hides nothing; the rows below also check
  // whether their value is outdated or still unknown.
  const isReading = useIsUserFetching() || pricesState === STATES.FETCHING;
  // While loading again, keep showing the known values, unless they have just been changed.
  const isOutdated = useAppSelector((state) => !!state.userReducer.isOutdated);

  // Until the price list has loaded, use the counts in the subscription.
  const product = subscription?.product;
  // The fallback has a tag and the two counts but no price, and each of them is undefined if there
  // is no subscription.
  const size = currentPlan ?? {
    planTag: product?.plan_tag,
    numberOfRecipes: product?.number_of_recipes,
    numberOfServings: product?.number_of_portions,
  };
  // The order matters: a name returned by formatFlexProductDetails would replace the one above it,
  // while deliveryDay comes last and wins.
  const values: Partial<Record<DetailKey, string>> = {
    name:
      parentPlan.name ?? translate('flexSubscriptionDetails.subscription.card.value.notAvailable'),
    ...formatFlexProductDetails(size),
    deliveryDay: getTranslatedDeliveryDay(subscription?.delivery_day),
  };

  const title = translate('flexSubscriptionDetails.subscription.title');
  const edit = translate('buttons.edit');
  return (
    <View>
      <View style={tailwind('flex-row items-center justify-between gap-3')}>
        <TitleText role="heading" text={title} classes="text-lg flex-1" />
        <ButtonWithLogAnalyticsOnPress
          testID="edit-subscription-button"
          accessibilityLabel={`${edit}: ${title}`}
          variant="SECONDARY"
          isSmall
          onPress={() => openInAccount('EditFlexSubscription')}
        >
          {edit}
        </ButtonWithLogAnalyticsOnPress>
      </View>
      {ROWS.map((row) => {
        // A row without a value is left out entirely, label included. As an example of the loading
        // rule, during a first read with no currentPlan and nothing outdated, 'name' shows a
        // skeleton while 'servings' already shows its count. Once the plan is known, a further
        // read leaves both visible, unless the record is marked as outdated.
        const value = values[row];
        return value === undefined ? null : (
          <SubscriptionDataLine
            key={`key-${row}`}
            title={row}
            value={value}
            hasActiveZoomText={hasActiveZoomText}
            isLoading={isReading && (isOutdated || (!currentPlan && PRICED.includes(row)))}
          />
        );
      })}
      {havePricesFailed && !currentPlan && <PricesFailure />}
    </View>
  );
}
