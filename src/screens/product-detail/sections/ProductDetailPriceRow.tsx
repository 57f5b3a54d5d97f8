import { View } from 'react-native';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { MealPrice } from '@/components/prices/MealPrice';
import { Price } from '@/components/prices/Price';
import { useHasScheduledSubscription } from '@/hooks/plan';
import { useIncrementalPricePerServing } from '@/hooks/products';
import { ProductType, type ProductModel } from '@/state/products/model';
import { isProductDiscounted, isValidPromo } from '@/state/products/productRules';
import { getProductQty } from '@/state/products/units';

interface Props {
  product: ProductModel;
  /** What the chosen protein adds, in dollars a serving. */
  surcharge?: number;
  /** Where the button beside it swaps the protein: dollars a serving that this costs. */
  swapCost?: number;
  /** A current week tells all meals by the serving. An older one does so for a swap. */
  isV3Week: boolean;
  containerClasses?: string;
}

/** What the product costs. Only subscribers are shown prices. */
export function ProductDetailPriceRow({
  product,
  surcharge = 0,
  swapCost,
  isV3Week,
  containerClasses = '',
}: Props) {
  const isSubscriber = useHasScheduledSubscription();
  const isIncremental = useIncrementalPricePerServing(product);
  const { displayPrice, displayPriceMsrp, unitPrice, msrpDiscountPercentage } = product.price;
  if (!isSubscriber || displayPrice === undefined) return null;

  const isByServing =
    swapCost !== undefined ||
    (isV3Week ? product.legacyType === ProductType.RECIPE : isIncremental);
  const isReduced = isProductDiscounted(msrpDiscountPercentage) || !!product.isOnSale;

  return (
    <View
      testID="product-detail__price"
      style={tailwind(`flex-row flex-wrap items-baseline space-x-2 ${containerClasses}`)}
    >
      {isByServing ? (
        <MealPrice
          meal={product}
          price={(unitPrice || displayPrice) + surcharge}
          swapCost={swapCost}
          classes="text-md font-bold"
        />
      ) : (
        <>
          <Price
            price={displayPrice + surcharge}
            isFreePrice={displayPrice === 0}
            isDiscounted={isReduced && isValidPromo(displayPriceMsrp, displayPrice)}
            discountedPrice={displayPriceMsrp}
            discountedPriceClasses="text-sm"
          />
          <BaseText
            text={getProductQty({ ...product.quantity, type: product.legacyType })}
            classes="text-sm text-grey-dark"
          />
        </>
      )}
    </View>
  );
}
