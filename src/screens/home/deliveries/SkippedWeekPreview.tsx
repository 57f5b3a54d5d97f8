import { useState } from 'react';

import { DeliveryCarousel } from '@/components/weeks/orders/DeliveryCarousel';
import { useProductsMap } from '@/hooks/products/menu';
import { useProductSearch } from '@/hooks/search/useProductSearch';
import { useAppSelector } from '@/hooks/store';
import { L1_CATEGORIES_CODE } from '@/services/content';
import { l2Clause } from '@/services/search';
import type { RootState } from '@/state/contract';
import type { OrderLine } from '@/state/delivery/orders';
import { getFlexSubscription } from '@/state/delivery/subscriber';
import type { ProductModel } from '@/state/products/model';
import { selectCurrentPlan } from '@/state/upsell/selectors';
import { DeliveryCarouselSkeleton } from '../placeholders/DeliveryCarouselSkeleton';
import { previewCategoryOf } from './formatPlanCode';

interface Props {
  date: string;
  /** Shown when the search fails or finds nothing. */
  ownLines: readonly OrderLine[];
}

const RECIPES_OF_AN_UNKNOWN_PLAN = 10;

const selectProduct = (state: RootState) => getFlexSubscription(state.userReducer.user)?.product;

/** The saved subscription tells it before the plans have come, which spares a second search. */
const selectNumberOfRecipes = (state: RootState): number =>
  selectCurrentPlan(state).currentPlan?.numberOfRecipes ||
  selectProduct(state)?.number_of_recipes ||
  RECIPES_OF_AN_UNKNOWN_PLAN;

/** The recipes of the customer's plan that a skipped week would bring. */
export function SkippedWeekPreview({ date, ownLines }: Props) {
  const category = useAppSelector((state) => previewCategoryOf(selectProduct(state)?.code));
  const count = useAppSelector(selectNumberOfRecipes);
  const { status, hits } = useProductSearch({
    date,
    filter: l2Clause(L1_CATEGORIES_CODE.Main, category ?? ''),
    hitsPerPage: count,
  });
  // Every load of the customer brings a new key, and so a new search: the dishes stay meanwhile.
  const [lastHits, setLastHits] = useState<typeof hits>();
  if (status !== 'loading' && hits !== lastHits) setLastHits(hits);
  const products = useProductsMap(lastHits ?? hits, date);

  if (!lastHits) return <DeliveryCarouselSkeleton />;
  const lines = products.slice(0, count).map(lineOf);
  return <DeliveryCarousel data={lines.length > 0 ? lines : ownLines} deliveryDate={date} />;
}

const lineOf = (product: ProductModel): OrderLine => ({
  quantity: 1,
  name: product.name,
  image_uri: product.imageSrc,
  sku: product.sku,
  type: product.legacyType,
  product_id: product.id,
});
