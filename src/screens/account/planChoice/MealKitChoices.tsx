/*
 * Puts the list of meal kit families above the two grids for the size of the box, all driven by
 * one choice object. A press on a card calls back into that object, and the localPlan that results
 * marks the selected cards in the lists. The grids appear only once there is a kit, since the
 * sizes on offer depend on the family.
 */
import { View } from 'react-native';

import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { tailwind } from '@/components/kit/style';
import translate from '@/i18n';
import { MealPlanCardList } from './MealPlanCardList';
import { RecipeCardList, ServingCardList } from './quantityLists';
import type { PlanSource } from '@/state/upsell/constants';
import type { PlanModel } from '@/state/upsell/types';
import type { PlanChoice } from './usePlanChoice';

/**
 * source and currentPlan are only handed on to the two size lists, where they help decide which
 * sizes are offered.
 */
interface Props {
  choice: PlanChoice;
  source: PlanSource;
  currentPlan?: { plan?: PlanModel | null };
  recipesTitle?: string;
  servingsTitle?: string;
}

/** The family of meal kits, and the size of the box. */
export function MealKitChoices({ choice, recipesTitle, servingsTitle, ...offer }: Props) {
  // Without a kit, as for a customer who has only had ready meals, the family list gets just the
  // state of the plan. It can then still show its placeholders while fetching, but no family is
  // marked as chosen.
  const { hasKit, localPlan } = choice;
  return (
    <View style={tailwind('gap-8')}>
      <MealPlanCardList
        testID="meal-plan"
        plans={choice.kits}
        selectedPlan={hasKit ? localPlan : { state: localPlan.state }}
        onPress={choice.chooseFamily}
        note={hasKit && <SizeMissed choice={choice} />}
      />
      {hasKit && (
        <View>
          <RecipeCardList
            {...offer}
            testID="plan"
            title={recipesTitle}
            selectedPlan={localPlan}
            onPress={choice.chooseRecipes}
          />
          <ServingCardList
            {...offer}
            testID="plan"
            title={servingsTitle}
            selectedPlan={localPlan}
            onPress={choice.chooseServings}
          />
        </View>
      )}
    </View>
  );
}

/** Tells the customer that the size they wanted isn't sold, and which one is selected instead. */
function SizeMissed({ choice: { missedSize, localPlan } }: Pick<Props, 'choice'>) {
  // If 5 recipes for 4 were wanted and the family's nearest size is 4 for 4, the text gets recipes
  // 5 and servings 4 from missedSize, and nearestRecipes 4 and nearestServings 4 from the selected
  // plan.
  if (!missedSize) return null;
  return (
    <Alert
      type={TYPES.INFO}
      desc={translate('flexSubscriptionDetailsEdit.sizeMissed', {
        ...missedSize,
        nearestRecipes: localPlan.plan?.numberOfRecipes,
        nearestServings: localPlan.plan?.numberOfServings,
      })}
      numberOfLines={0}
    />
  );
}
