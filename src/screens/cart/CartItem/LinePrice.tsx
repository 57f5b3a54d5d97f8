import { Price } from '@/components/prices/Price';
import { PriceDifference } from '@/components/prices/PriceDifference';
import { useIncrementalPricePerServing } from '@/hooks/products';
import { getCartItemPrice } from '@/state/cart/cartFunctions';
import { PRODUCT_TYPE } from '@/state/cart/productTypes';
import type { CartItemModel } from '@/state/cart/types';

interface Props {
  item: CartItemModel;
  /** As the counter beside it shows it. */
  quantity: number;
}

/** What a line costs, or what it adds to the plan's price. Ready meals are priced in the bill. */
export function LinePrice({ item, quantity }: Props) {
  const isComparedWithPlan = useIncrementalPricePerServing(item);
  if (isComparedWithPlan) {
    return <PriceDifference givenPriceDifference={Number(item.incremental_price_per_serving)} />;
  }
  if (item.product.product_detail_info?.type === PRODUCT_TYPE.HEAT_AND_EAT) return null;
  const unitPrice = Number.parseFloat(String(item.discounted_price ?? item.price));
  return (
    <Price
      price={getCartItemPrice({ quantity }, unitPrice)}
      isFreePrice={unitPrice === 0}
      priceClasses="text-base"
    />
  );
}
