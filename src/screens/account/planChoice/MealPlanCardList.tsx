/*
 * Shows plan families as a group of radio cards, each with a price per portion. The families come
 * from the plans prop or, if that is empty, from the store. Placeholders stand in while the
 * selected plan is being fetched or the store has no families. A press reports only the code of
 * the family; the parent settles the size and hands it back as selectedPlan.
 */
import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';

import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { tailwind } from '@/components/kit/style';
import { useAppSelector } from '@/hooks/store';
import { itemsOf } from '@/services/content';
import { STATES } from '@/state/contract';
import { selectServing } from '@/state/upsell/catalogue/choices';
import { isReadyToEatPlan } from '@/state/upsell/constants';
import type { PlanAmount, PlanFamily, SelectedPlan } from '@/state/upsell/types';
import { RecommendedMealCard } from '@/components/plans/selection/RecommendedMealCard';

interface Props {
  selectedPlan: SelectedPlan;
  /**
   * Gets the code of the family, without a size.
   */
  onPress: (code: string) => void;
  /** All that are on offer, unless some are given. */
  plans?: readonly PlanFamily[];
  /** Stands below the selected card: what follows the list can be out of sight. */
  note?: ReactNode;
  /**
   * Also the prefix for the cards: "meal-plan" and a family "classic" give "meal-plan-classic".
   */
  testID?: string;
}

export function MealPlanCardList({ selectedPlan, onPress, plans = [], note, testID = '' }: Props) {
  // Read even if plans are given: as long as the store's list is empty, the placeholders stay,
  // whatever the prop holds.
  const offered = useAppSelector((state) => state.upsellReducer.plans);
  if (selectedPlan.state === STATES.FETCHING || offered.length === 0) {
    return (
      <Busy style={tailwind('gap-3')}>
        <BoxSkeleton height={120} />
        <BoxSkeleton height={120} />
        <BoxSkeleton height={120} />
      </Busy>
    );
  }

  // A family without sizes can't be subscribed to.
  const families = (plans.length > 0 ? plans : offered).filter((each) => each.plans.length > 0);
  // While a ready meals plan is selected, the first family of the plans prop is marked in its
  // place. If the prop is empty the code is undefined, and no card is selected.
  const selectedCode = isReadyToEatPlan(selectedPlan.code) ? plans[0]?.code : selectedPlan.code;
  return (
    <View role="radiogroup" testID={testID} style={tailwind('gap-3')}>
      {families.map((family) => (
        <Fragment key={family.code}>
          <RecommendedMealCard
            testID={testID && `${testID}-${family.code}`}
            title={family.title ?? family.name}
            description={family.description}
            originalPrice={servingPriceOf(family, selectedPlan)}
            price={servingPriceOf(family, selectedPlan)}
            imageUrl={family.secondaryImage?.url ?? ''}
            benefits={itemsOf(family.benefits?.optionsCollection)}
            defaultIsExpanded={false}
            isSelected={family.code === selectedCode}
            onPress={() => onPress(family.code)}
          />
          {family.code === selectedCode && note}
        </Fragment>
      ))}
    </View>
  );
}

/** The regular price: of the chosen size, else of the one that a press would choose. */
function servingPriceOf({ plans }: PlanFamily, { plan: chosen }: SelectedPlan): PlanAmount {
  // The id is found only in the family that the chosen size belongs to. For the others,
  // selectServing picks by the same numbers, so with 3 recipes for 2 chosen, each card shows the
  // price of that family's counterpart.
  const size =
    plans.find(({ id }) => id === chosen?.id) ??
    selectServing(plans, chosen?.numberOfRecipes, chosen?.numberOfServings);
  // An empty string stands for no price. A missing one becomes 0 as a number and an unreadable one
  // NaN, and neither is above 0, while "9.99" passes and is returned as it was, not converted.
  const price = size?.pricing.pricePerPortion ?? '';
  return Number(price) > 0 ? price : '';
}
