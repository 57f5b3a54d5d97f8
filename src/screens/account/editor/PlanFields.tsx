/*
 * Shows the plan part of the editor: the kinds of product if ready meals are offered, then a meal
 * counter or the meal kit choices, and the weekly total. It keeps no state of its own. The current
 * values and the customer's presses go through the choice object that the editor passes in, so the
 * editor can compare and save them together with the day.
 */
import { View } from 'react-native';

import { Divider } from '@/components/kit/layout/Divider';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { L1ProductCards } from '@/components/plans/selection/L1ProductCards';
import { PricesFailure, useHavePricesFailed } from '@/components/plans/selection/PricesFailure';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { PLAN_SOURCES } from '@/state/upsell/constants';
import { selectCurrentPlan } from '@/state/upsell/selectors';
import { MealCounter } from '../planChoice/MealCounter';
import { MealKitChoices } from '../planChoice/MealKitChoices';
import type { PlanChoice } from '../planChoice/usePlanChoice';
import { WeeklyTotal } from '../planChoice/WeeklyTotal';

const TEXTS = 'flexSubscriptionDetails.subscription';

/** The fields for the plan. If its prices can't be loaded, the day can still be changed. */
export function PlanFields({ choice }: { choice: PlanChoice }) {
  const { parentPlan } = useAppSelector(selectCurrentPlan);
  // This hook runs on each render although it stands in a condition. Other hooks must stay above
  // this return, or their number would change when the prices fail.
  if (useHavePricesFailed()) return <PricesFailure />;
  // Two separate flags decide what shows: isReadyToEatOffered whether the kind can be switched,
  // isReadyToEat which fields follow. If ready meals are offered but a kit is chosen, the kind
  // cards and the kit fields show together.
  return (
    <View style={tailwind('gap-5')}>
      <TitleText
        role="heading"
        text={translate(`${TEXTS}.editSubscriptionTitle`)}
        classes="text-lg -mb-2"
      />
      {choice.isReadyToEatOffered && (
        <>
          <L1ProductCards selectedCode={choice.kind} onPress={choice.chooseKind} />
          <Divider />
        </>
      )}
      {choice.isReadyToEat ? (
        <MealCounter choice={choice} />
      ) : (
        <View>
          <TitleText
            role="heading"
            text={translate(`${TEXTS}.readyToCook.title`)}
            classes="text-lg"
          />
          <BaseText
            text={translate(`${TEXTS}.readyToCook.description`)}
            classes="text-sm text-grey-dark mb-4"
          />
          <MealKitChoices
            choice={choice}
            source={PLAN_SOURCES.profile}
            currentPlan={parentPlan}
            recipesTitle={translate('flexSubscriptionDetailsEdit.numRecipes')}
            servingsTitle={translate('flexSubscriptionDetailsEdit.numServings')}
          />
        </View>
      )}
      <WeeklyTotal plan={choice.plan} />
    </View>
  );
}
