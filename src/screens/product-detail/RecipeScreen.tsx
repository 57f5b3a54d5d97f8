/*
 * Shows the steps handed over in the route's params, one card each and in their given order,
 * without fetching anything itself.
 */
import { useRoute, type RouteProp } from '@react-navigation/native';
import { SecondaryPage } from '@/components/frames/SecondaryPage';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { RecipeCard } from './RecipeCard';

/** How a meal kit is cooked, step by step. */
export function RecipeScreen() {
  // Without the flag the steps count as V3, so a caller with older ones has to pass false.
  const { steps, isAlgoliaV3 = true } = useRoute<RouteProp<RootParams, 'Recipe'>>().params;
  return (
    <SecondaryPage testID="recipe-screen" isReadOnly title={translate('recipes.title')}>
      {steps.map((step, index) => (
        <RecipeCard key={index} step={step} isAlgoliaV3={isAlgoliaV3} />
      ))}
    </SecondaryPage>
  );
}
