import { inCents } from '@/formatting/money';
import { useAppSelector } from '@/hooks/store';
import { config } from '@/services/config';
import { planCardsOf } from '@/state/cms/planCards';
import { itemsOf } from '@/services/content';
import { L1_PLAN_CATEGORIES_CONTENTFUL, type ParentPlan } from '@/state/upsell/constants';
import { selectSignupPlan } from '@/state/upsell/signupPlan';
import { isSameCode } from '@/utilities/text';
import { SelectedMealCard } from './SelectedMealCard';

/** The selected plan as a card. Hidden until the plan has a size, because the card would only show zeros. */
export function ChosenPlan({ parentPlan }: { parentPlan: ParentPlan }) {
  const { code, plan, planTitle, title, name, image } = useAppSelector(selectSignupPlan);
  const cardPicture = useAppSelector(
    (state) =>
      itemsOf(planCardsOf(state)).find(({ planId }) => isSameCode(planId, code))?.image?.url,
  );
  if (!plan?.id) return null;

  const isReadyToEat = parentPlan === L1_PLAN_CATEGORIES_CONTENTFUL.READY_TO_EAT;
  const { basePrice, discountedPrice } = plan.pricing;
  // No plan is free: zero means that the service named no discounted price.
  const savings = inCents(discountedPrice) && inCents(basePrice) - inCents(discountedPrice);
  return (
    <SelectedMealCard
      testID="selected-meal-card"
      title={planTitle || title || name}
      imageUrl={(isReadyToEat && config.readyToEatPhotoUrl) || image?.url || cardPicture || ''}
      planType={parentPlan}
      savingsAmount={savings / 100}
      numberOfRecipes={plan.numberOfRecipes}
      numberOfPortions={plan.numberOfServings}
    />
  );
}
