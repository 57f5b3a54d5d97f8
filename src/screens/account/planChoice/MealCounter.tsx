/*
 * Lets the customer set the number of ready meals with the plus and minus buttons or by typing it.
 * No state is kept here: the count, its limits and the typing error live in choice.meals, and each
 * change goes back there through setCount or setEntryWrong. The allowed range appears below the
 * counter while choice.isCountInvalid is true.
 */
import { View } from 'react-native';

import { Counter } from '@/components/cart/Counter';
import { NO_SLOP } from '@/components/kit/buttons/noSlop';
import { NewsText } from '@/components/kit/notices/News';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import type { PlanChoice } from './usePlanChoice';

const TEXTS = 'flexSubscriptionDetails.subscription';

/** How many ready meals a week. */
export function MealCounter({ choice }: { choice: PlanChoice }) {
  // min and max are the smallest and largest sizes, and a number between them may have no plan.
  // With sizes of 6, 8 and 12, pressing plus at 6 gives 7, which is in range but matches no size,
  // so isCountInvalid becomes true and the message shows.
  const { count, min, max, setCount, setEntryWrong, entry } = choice.meals;
  return (
    <View>
      <TitleText role="heading" text={translate(`${TEXTS}.heatneat.title`)} classes="text-lg" />
      <BaseText
        text={translate(`${TEXTS}.heatneat.description`)}
        classes="text-sm text-grey-dark"
      />
      <TitleText text={translate(`${TEXTS}.numberOfMeals`)} classes="text-base mt-4 mb-2" />
      <Counter
        testID="heatneat-counter"
        itemQuantity={count}
        minValue={min}
        quantiyLimit={max}
        minusLabel={translate('questionnaire.fewerMeals')}
        plusLabel={translate('questionnaire.moreMeals')}
        hitSlop={NO_SLOP}
        allowManualInput
        onPressAdd={() => setCount(count + 1)}
        onPressMinus={() => setCount(count - 1)}
        onManualInputChange={setCount}
        setQuantityError={(message) => setEntryWrong(!!message)}
        entry={entry}
      />
      {choice.isCountInvalid && (
        <NewsText
          text={translate(`${TEXTS}.mealQuantityError`, { minValue: min, maxValue: max })}
          classes="mt-2 text-sm text-red-500"
        />
      )}
    </View>
  );
}
