/*
 * Draws one number as a selectable card for the grids of recipes and servings. The two exported
 * cards differ only in which number of the selected plan they compare with their own; QuantityCard
 * does the comparing and the drawing. Selection thus follows the plan that is passed in, and a
 * press merely reports the card's number.
 */
import { useContext } from 'react';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { BaseText } from '@/components/kit/text/BaseText';
import type { SelectedPlan } from '@/state/upsell/types';
import { Choice } from '@/components/plans/selection/Choice';
import { DefaultCard } from '@/components/plans/selection/DefaultCard';

interface Props {
  selectedPlan: SelectedPlan;
  onPress: (count: number) => void;
  testID?: string;
}

export function RecipeQuantityCard({
  recipeSize,
  selectedPlan,
  ...card
}: Props & { recipeSize: number }) {
  // Without a plan, chosen is undefined, which equals no count, so no card is selected.
  return <QuantityCard count={recipeSize} chosen={selectedPlan.plan?.numberOfRecipes} {...card} />;
}

export function ServingQuantityCard({
  servingSize,
  selectedPlan,
  ...card
}: Props & { servingSize: number }) {
  return (
    <QuantityCard count={servingSize} chosen={selectedPlan.plan?.numberOfServings} {...card} />
  );
}

function QuantityCard({
  count,
  chosen,
  onPress,
  testID,
}: Omit<Props, 'selectedPlan'> & { count: number; chosen?: number }) {
  const { isNarrow } = useContext(DeviceInfoContext);
  const isSelected = count === chosen;
  // Sets only colours. The border's width is given below for both states, so selecting a card
  // doesn't make its border take more room.
  const look = isSelected ? 'bg-teal-lightest border-teal' : 'border-gray-200';
  return (
    <Choice isSelected={isSelected} onPress={() => onPress(count)} hitSlop={12} testID={testID}>
      <DefaultCard
        classes={`items-center justify-center border-2 ${look}`}
        styles={{ minWidth: isNarrow ? 56 : 65, minHeight: 50 }}
      >
        <BaseText text={count} classes={`text-lg ${isSelected ? 'font-bold' : ''}`} />
      </DefaultCard>
    </Choice>
  );
}
