/*
 * Shows a carousel of the meals that the customer's plan would bring on the selected delivery
 * date. The selector finds them among the product lists already in the store; nothing is requested
 * here, so the block stays away until some other part has loaded them.
 */
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { ProductCarousel } from '@/components/products/ProductCarousel';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { eventOrigins } from '@/services/analytics/vocabulary';
import type { RootState } from '@/state/contract';
import type { ProductGroup } from '@/state/products/grouping';
import { planCategoryOf } from '@/state/products/planOrder';
import { selectOwnPlan } from '@/state/upsell/ownPlan';

/** The meals of the selected plan on the selected date, if they have been loaded. */
function productsForPlanSelector(state: RootState): ProductGroup['products'] | undefined {
  const { deliveryDate = '' } = state.deliveryReducer;
  const planCode = selectOwnPlan(state).code;
  if (!planCode) return undefined;
  // Searches the lists together, each by the delivery date, and takes the first subcategory whose
  // code belongs to the plan. The arrays built on the way are thrown away; the result is the
  // store's own products array, so it keeps its identity between calls.
  return Object.values(state.productsReducer.lists ?? {})
    .flatMap((byDate) => byDate?.[deliveryDate]?.categoryProducts?.subcategories ?? [])
    .find(({ category }) => category.code === planCategoryOf(planCode))?.products;
}

/** A preview of the plan's meals. */
export function PlanMeals({ planCode }: { planCode?: string }) {
  const products = useAppSelector(productsForPlanSelector);
  // Covers both a list that isn't there and an empty one, so the heading never stands alone.
  if (!products?.length) return null;
  return (
    <View style={tailwind('gap-3 mt-8 px-4')}>
      <TitleText
        role="heading"
        text={translate('reactivation.carousel.title')}
        classes="text-xl text-center"
      />
      <ProductCarousel
        categoryProducts={products}
        categoryCode={planCode}
        eventOrigin={eventOrigins.REACTIVATION}
        isPriceHidden
        showPDPAddToCartButton={false}
      />
    </View>
  );
}
