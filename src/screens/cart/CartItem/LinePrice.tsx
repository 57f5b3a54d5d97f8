import { MealPrice } from '@/components/prices/MealPrice';
import { Price } from '@/components/prices/Price';
import { useIncrementalPricePerServing } from '@/hooks/products';
import { getCartItemPrice } from '@/state/cart/cartFunctions';
import type { CartItemModel } from '@/state/cart/types';
import { isReadyMeal } from '@/state/products/kinds';

interface Props {
  item: CartItemModel;
  /** As the counter beside it shows it. */
  quantity: number;
}

/** What a line costs. Where prices are not told by the serving, ready meals are priced in the bill. */
export function LinePrice({ item, quantity }: Props) {
  const isByServing = useIncrementalPricePerServing(item);
  const unitPrice = Number.parseFloat(String(item.discounted_price ?? item.price));
  if (isByServing) {
    const servings = item.product.package_quantity?.quantity || 1;
    return <MealPrice isLine meal={item} price={unitPrice / servings} />;
  }
  if (isReadyMeal(item.product.product_detail_info?.type)) return null;
  return (
    <Price
      price={getCartItemPrice({ quantity }, unitPrice)}
      isFreePrice={unitPrice === 0}
      priceClasses="text-base"
    />
  );
}
