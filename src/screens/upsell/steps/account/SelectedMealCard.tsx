/*
 * Draws a plan as a picture, a title, a line about its size and, if there is one, the saving. It
 * takes plain values and reads no store, so the caller works out the amounts. The kind of plan
 * decides the wording of the size, and the saving appears only above zero. Missing values fall
 * back to empty texts and zeros rather than hiding the card.
 */
import { View } from 'react-native';

import { ContentPicture } from '@/components/content/ContentPicture';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { formatCurrency } from '@/formatting/money';
import translate from '@/i18n';
import { L1_PLAN_CATEGORIES_CONTENTFUL } from '@/state/upsell/constants';

interface Props {
  title?: string;
  imageUrl?: string;
  /**
   * Compared with the ready-to-eat category. Any other value, also an empty one, gets the wording
   * with people in it.
   */
  planType?: string;
  /** Dollars. */
  savingsAmount?: number;
  /**
   * For a ready-to-eat plan this is the number of meals: `heatneat_1_6` reads "6 meals".
   */
  numberOfRecipes?: number;
  /**
   * The number of people, used only outside ready-to-eat: 3 recipes and 2 portions read "3 meals
   * for 2 people per week".
   */
  numberOfPortions?: number;
  testID?: string;
}

/** Shows the plan that the visitor has chosen. */
export function SelectedMealCard({
  title = '',
  imageUrl = '',
  planType = '',
  savingsAmount = 0,
  numberOfRecipes = 0,
  numberOfPortions = 0,
  testID,
}: Props) {
  const description =
    planType === L1_PLAN_CATEGORIES_CONTENTFUL.READY_TO_EAT
      ? translate('signupScreen.step_7.planDescriptionHeatAndEat', { numberOfRecipes })
      : translate('signupScreen.step_7.planDescription', { numberOfRecipes, numberOfPortions });
  // Built even when there is no saving, but shown only for an amount above zero. A base price of
  // 68.94 and a discounted one of 55.15 give $13.79.
  const savings = translate('signupScreen.step_7.savingsText', {
    savingsAmount: formatCurrency({ amount: savingsAmount }),
  });
  return (
    <View testID={testID} style={tailwind('bg-white rounded-md shadow-md')}>
      <ContentPicture
        picture={{ url: imageUrl }}
        resolution={800}
        classes="rounded-t-md"
        styles={PICTURE}
      />
      <View style={tailwind('px-4 py-3 gap-1')}>
        <View style={tailwind('flex-row flex-wrap items-center justify-between gap-2')}>
          <TitleText text={title} classes="text-lg flex-shrink" />
          {savingsAmount > 0 && (
            <View style={tailwind('flex-shrink px-3 py-1 rounded-full bg-teal-light1')}>
              <TitleText text={savings} classes="text-xs text-teal-darkest" />
            </View>
          )}
        </View>
        <BaseText text={description} classes="text-sm text-grey-dark" />
      </View>
    </View>
  );
}

/**
 * A fixed height keeps the text below from moving when the picture loads.
 */
const PICTURE = { height: 120 };
