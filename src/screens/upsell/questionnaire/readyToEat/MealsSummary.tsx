/*
 * Shows the weekly meal count with a counter, and below it the card for the plan that it leads to.
 * The counter moves between offered counts and not by one, and a typed number is turned into an
 * offered count before it is passed on. The count itself belongs to the parent: changes go out
 * through `onChoose` and come back as a prop.
 */
import { useState, type Ref } from 'react';
import { View } from 'react-native';

import { Counter, type TypedEntry } from '@/components/cart/Counter';
import { NO_SLOP } from '@/components/kit/buttons/noSlop';
import { NewsText } from '@/components/kit/notices/News';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { PlanSummaryCard } from '@/components/plans/summary/PlanSummaryCard';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { nearestCount } from '@/state/upsell/answers';
import { selectSignupPlan } from '@/state/upsell/signupPlan';

interface Props {
  count: number;
  /** The counts that have a plan, ascending. */
  offered: readonly number[];
  onChoose: (count: number) => void;
  /**
   * Passed straight to the counter, which fills it. The parent uses it to discard an unfinished
   * entry.
   */
  typedMeals: Ref<TypedEntry>;
}

/** What the meals cost, with a counter that steps from one plan to the next. */
export function MealsSummary({ count, offered, onChoose, typedMeals }: Props) {
  // The same selector from which the parent takes `count`, so the card and the counter describe
  // one plan.
  const selectedPlan = useAppSelector(selectSignupPlan);
  // Set by the counter and shown under it. Null shows no message.
  const [rangeError, setRangeError] = useState<string | null>(null);
  // Stepping past either end finds no count, and then the current one is chosen again. With 6, 8
  // and 10 offered, plus goes from 8 to 10, and at 10 it finds nothing and sends 10.
  const choose = (meals?: number) => onChoose(meals ?? count);
  return (
    <View style={tailwind('bg-white border border-gray-200 rounded-lg pt-4')}>
      <View style={tailwind('px-4 gap-2')}>
        <TitleText
          role="heading"
          text={translate('upsellScreen.plan.summary.title')}
          numberOfLines={2}
          classes="text-lg"
        />
        <View style={tailwind('flex-row items-center gap-3')}>
          <BaseText
            text={translate('upsellScreen.plan.summary.numberMealsPerWeek_3', {
              mealsPerWeek: count,
            })}
            classes="flex-1 text-sm font-medium"
          />
          <View style={tailwind('w-35')}>
            <Counter
              testID="meals-per-week"
              itemQuantity={count}
              minValue={offered[0]}
              quantiyLimit={offered.at(-1)}
              minusLabel={translate('questionnaire.fewerMeals')}
              plusLabel={translate('questionnaire.moreMeals')}
              onPressMinus={() => choose(offered.findLast((meals) => meals < count))}
              onPressAdd={() => choose(offered.find((meals) => meals > count))}
              allowManualInput
              onManualInputChange={(typed) => choose(nearestCount(offered, typed))}
              setQuantityError={setRangeError}
              entry={typedMeals}
              hitSlop={NO_SLOP}
              buttonClasses="h-11"
            />
          </View>
        </View>
        {!!rangeError && <NewsText text={rangeError} classes="text-red-500 text-right" />}
      </View>
      <PlanSummaryCard selectedPlan={selectedPlan} hidePlanName classes="shadow-none rounded-lg" />
    </View>
  );
}
