import { useProductsMap } from '@/hooks/products/menu';
import { useGenerateAlgoliaFilter } from '@/hooks/search/useGenerateAlgoliaFilter';
import { useProductSearch } from '@/hooks/search/useProductSearch';
import { withoutAvoided } from '@/state/search/allergens/avoiding';
import { withChosenCalories } from '@/state/search/calories';

interface Inputs {
  date: string;
  /** The clause of a category. */
  base?: string;
  /** In place of the text that the menu is searched for. */
  query?: string;
}

/** What the customer would see of a category, with her filters. */
export function useFoundProducts({ date, base, query }: Inputs) {
  const { filters, ...narrowing } = useGenerateAlgoliaFilter(base);
  const { status, hits } = useProductSearch({ ...narrowing, date, query });
  const products = useProductsMap(withoutAvoided(hits, filters), date);
  return { status, products: withChosenCalories(products, filters) };
}
