import { View } from 'react-native';

import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { tailwind } from '@/components/kit/style';
import { useAppSelector } from '@/hooks/store';
import { itemsOf } from '@/services/content';
import { STATES } from '@/state/contract';
import { isReadyToEatPlan } from '@/state/upsell/constants';
import type { PlanAmount, PlanFamily, SelectedPlan } from '@/state/upsell/types';
import { RecommendedMealCard } from '@/components/plans/selection/RecommendedMealCard';

interface Props {
  selectedPlan: SelectedPlan;
  onPress: (code: string) => void;
  /** All that are on offer, unless some are given. */
  plans?: readonly PlanFamily[];
  testID?: string;
}

export function MealPlanCardList({ selectedPlan, onPress, plans = [], testID = '' }: Props) {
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
  const selectedCode = isReadyToEatPlan(selectedPlan.code) ? plans[0]?.code : selectedPlan.code;
  return (
    <View role="radiogroup" testID={testID} style={tailwind('gap-3')}>
      {families.map((family) => (
        <RecommendedMealCard
          key={family.code}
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
      ))}
    </View>
  );
}

/** The regular price: of the chosen size, else of the one that a press would choose. */
function servingPriceOf({ plans }: PlanFamily, { plan: chosen }: SelectedPlan): PlanAmount {
  const size = plans.find(({ id }) => id === chosen?.id) ?? plans[0];
  const price = size?.pricing.pricePerPortion ?? '';
  return Number(price) > 0 ? price : '';
}
