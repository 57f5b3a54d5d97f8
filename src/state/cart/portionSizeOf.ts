import { calculatePortionSize } from '../products/mappers';
import { ProductType } from '../products/model';
import type { ChangedProduct } from './changeTypes';

/**
 * In how many servings a product is ordered: in the customer's own number wherever it comes in that,
 * whichever page the order is made on.
 */
export function portionSizeOf(
  product: ChangedProduct,
  type: string | undefined,
  customersOwn: number,
): number {
  const isRecipe = type === ProductType.RECIPE;
  if (product.portionSize) return product.portionSize;
  if ('product' in product) {
    const sizes = product.product.product_detail_info?.portions?.map(({ size }) => Number(size));
    if (sizes?.length) return calculatePortionSize(sizes, customersOwn);
  } else if (isRecipe) {
    // The older menu counts a recipe as one unit in its lists, and in servings on its own page.
    const servings = product.is4PortionOnly ? 4 : (product.quantity?.quantity ?? 1);
    if (servings > 1) return servings;
  }
  return isRecipe ? customersOwn : 1;
}
