import { Price } from '@/components/prices/Price';
import { PriceDifference } from '@/components/prices/PriceDifference';
import { useIncrementalPricePerServing } from '@/hooks/products';
import { PRODUCT_TYPE } from '@/state/cart/productTypes';
import type { CartItemModel } from '@/state/cart/types';

/** What a line costs, or what it adds to the plan's price. Ready meals are priced in the bill. */
export function LinePrice({ item }: { item: CartItemModel }) {
  const isComparedWithPlan = useIncrementalPricePerServing(item);
  if (isComparedWithPlan) {
    return <PriceDifference givenPriceDifference={Number(item.incremental_price_per_serving)} />;
  }
  if (item.product.product_detail_info?.type === PRODUCT_TYPE.HEAT_AND_EAT) return null;
  const price = item.quantity * Number.parseFloat(String(item.discounted_price));
  return <Price price={price} isFreePrice={price === 0} priceClasses="text-base" />;
}
