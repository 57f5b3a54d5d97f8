/*
 * Builds the two grids in which a customer picks the size of a box: recipes a week, then servings
 * of each. Both take their sizes from offeredSizes, reduce them to plain numbers and leave order,
 * layout and placeholder to CountGrid. The second depends on the first, because it keeps only
 * sizes with the selected plan's number of recipes. A press reports the number, and the parent
 * answers with a new selectedPlan.
 */
import { useContext, type ReactNode } from 'react';
import { View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { offeredSizes } from '@/state/upsell/catalogue/choices';
import type { PlanSource } from '@/state/upsell/constants';
import type { PlanModel, SelectedPlan } from '@/state/upsell/types';
import { RecipeQuantityCard, ServingQuantityCard } from './quantityCards';
import { QuantityListSkeleton } from './QuantityListSkeleton';

interface Props {
  selectedPlan: SelectedPlan;
  /** What the customer subscribes to. Its number of recipes stays on offer to them. */
  currentPlan?: { plan?: PlanModel | null };
  /**
   * Passed to offeredSizes, so it bears on which numbers appear in both grids.
   */
  source: PlanSource;
  onPress: (count: number) => void;
  title?: string;
  titleClasses?: string;
  testID?: string;
}

/** How many recipes a week. */
export function RecipeCardList({
  title = translate('upsellScreen.plan.numMeals'),
  titleClasses = '',
  testID = '',
  onPress,
  ...offer
}: Props) {
  const { selectedPlan, source, currentPlan } = offer;
  const sizes = offeredSizes(selectedPlan, source, currentPlan?.plan);
  // Sizes can share a number of recipes. With 2 for 2, 3 for 2 and 3 for 4 the numbers are 2, 3
  // and 3, and the Set leaves one card for 2 and one for 3.
  const counts = new Set(sizes.map((size) => size.numberOfRecipes));
  // This grid needs only the family's sizes, so it can appear before one of them is selected.
  return (
    <CountGrid
      title={title}
      titleClasses={titleClasses}
      isLoading={!selectedPlan.plans || selectedPlan.state === STATES.FETCHING}
      counts={[...counts]}
      renderCount={(count) => (
        <RecipeQuantityCard
          recipeSize={count}
          selectedPlan={selectedPlan}
          onPress={onPress}
          testID={`${testID}-recipe-card-${count}`}
        />
      )}
    />
  );
}

/** How many servings of each, for the chosen number of recipes. */
export function ServingCardList({
  title = translate('upsellScreen.plan.numServings'),
  titleClasses = '',
  testID = '',
  onPress,
  ...offer
}: Props) {
  const { selectedPlan, source, currentPlan } = offer;
  // With 3 recipes selected, sizes of 2 for 2, 3 for 2 and 3 for 4 leave the servings 2 and 4.
  // Duplicates aren't removed here, so a size that occurs twice in the offer would get two cards.
  const counts = offeredSizes(selectedPlan, source, currentPlan?.plan)
    .filter((size) => size.numberOfRecipes === selectedPlan.plan?.numberOfRecipes)
    .map((size) => size.numberOfServings);
  // Waits for a selected plan and not just for the list of sizes, since without one there is no
  // number of recipes to filter by.
  return (
    <CountGrid
      title={title}
      titleClasses={`mt-8 ${titleClasses}`}
      isLoading={!selectedPlan.plan || selectedPlan.state === STATES.FETCHING}
      counts={counts}
      renderCount={(count) => (
        <ServingQuantityCard
          servingSize={count}
          selectedPlan={selectedPlan}
          onPress={onPress}
          testID={`${testID}-serving-card-${count}`}
        />
      )}
    />
  );
}

interface GridProps {
  title: string;
  titleClasses: string;
  isLoading: boolean;
  /**
   * May be in any order and may hold undefined for a size without a number; CountGrid drops those.
   */
  counts: readonly (number | undefined)[];
  renderCount: (count: number) => ReactNode;
}

function CountGrid({ title, titleClasses, isLoading, counts, renderCount }: GridProps) {
  // Narrow devices get four cards to a row, others up to five. The negative margin of the row
  // makes up for the padding of the outer cells, so the cards line up with the title.
  const { isNarrow } = useContext(DeviceInfoContext);
  // The filter returns a new array, so sorting doesn't touch the caller's. Without the comparison,
  // numbers would be sorted as text, with 10 before 2.
  const ascending = counts.filter((count) => count !== undefined).sort((a, b) => a - b);
  return (
    <View>
      <TitleText role="heading" text={title} classes={`text-lg mb-3 ${titleClasses}`} />
      {isLoading ? (
        <QuantityListSkeleton />
      ) : (
        <View role="radiogroup" aria-label={title} style={tailwind('flex-row flex-wrap -m-1')}>
          {ascending.map((count, place) => (
            <View key={place} style={tailwind(isNarrow ? 'w-1/4 p-1' : 'w-1/5 min-w-18 p-1')}>
              {renderCount(count)}
            </View>
          ))}
        </View>
      )}
    </View>
  );
}
