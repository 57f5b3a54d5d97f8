/*
 * Fills the carousel of a skipped week with recipes searched for that date in the category of the
 * customer's flex plan. The code of the plan gives the category and the store gives the number of
 * recipes; the hits of the search become products, and these become order lines, the shape that
 * the carousel takes. A skeleton holds the place while the search is loading.
 */
import { DeliveryCarousel } from '@/components/weeks/orders/DeliveryCarousel';
import { useProductsMap } from '@/hooks/products/menu';
import { useProductSearch } from '@/hooks/search/useProductSearch';
import { useAppSelector } from '@/hooks/store';
import { L1_CATEGORIES_CODE } from '@/services/content';
import { l2Clause } from '@/services/search';
import type { OrderLine } from '@/state/delivery/orders';
import { getFlexSubscription } from '@/state/delivery/subscriber';
import type { ProductModel } from '@/state/products/model';
import { selectNumberOfRecipes } from '@/state/upsell/selectors';
import { DeliveryCarouselSkeleton } from '../placeholders/DeliveryCarouselSkeleton';
import { previewCategoryOf } from './formatPlanCode';

interface Props {
  date: string;
  /** Shown when the search fails or finds nothing. */
  ownLines: readonly OrderLine[];
}

const RECIPES_OF_AN_UNKNOWN_PLAN = 10;

/** The recipes of the customer's plan that a skipped week would bring. */
export function SkippedWeekPreview({ date, ownLines }: Props) {
  // Undefined for a plan without a category of its own, as the code 'keto' shows in the tests.
  const category = useAppSelector((state) =>
    previewCategoryOf(getFlexSubscription(state.userReducer.user)?.product?.code),
  );
  // With `||` a selected number of 0 also becomes 10, which `??` would let through as a page of no
  // hits.
  const count = useAppSelector(selectNumberOfRecipes) || RECIPES_OF_AN_UNKNOWN_PLAN;
  const { status, hits } = useProductSearch({
    date,
    filter: l2Clause(L1_CATEGORIES_CODE.Main, category ?? ''),
    // What she last looked for in the menu is not what the week would bring.
    query: '',
    hitsPerPage: count,
    userToken: useAppSelector((state) => state.userReducer.user?.id),
  });
  const products = useProductsMap(hits, date);

  if (status === 'loading') return <DeliveryCarouselSkeleton />;
  // The same limit as that of the search, so the carousel holds at most `count` cards.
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
