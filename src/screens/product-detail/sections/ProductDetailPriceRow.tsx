import { View } from 'react-native';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { Price } from '@/components/prices/Price';
import { PriceDifference } from '@/components/prices/PriceDifference';
import { useHasScheduledSubscription } from '@/hooks/plan';
import { useIncrementalPricePerServing } from '@/hooks/products';
import { ProductType, type ProductModel } from '@/state/products/model';
import { isProductDiscounted, isValidPromo } from '@/state/products/productRules';
import { getProductQty } from '@/state/products/units';

interface Props {
  product: ProductModel;
  /** What the chosen protein adds, in dollars a serving. */
  surcharge?: number;
  /** There recipes are always told against the plan, and groceries never. */
  isV3Week: boolean;
  containerClasses?: string;
}

const AGAINST_PLAN = 'text-md font-bold';

/** What the product costs. Only subscribers are shown prices. */
export function ProductDetailPriceRow({
  product,
  surcharge = 0,
  isV3Week,
  containerClasses = '',
}: Props) {
  const isSubscriber = useHasScheduledSubscription();
  const isIncremental = useIncrementalPricePerServing(product);
  const { displayPrice, displayPriceMsrp, unitPrice, msrpDiscountPercentage } = product.price;
  if (!isSubscriber || displayPrice === undefined) return null;

  const isAgainstPlan = isV3Week ? product.legacyType === ProductType.RECIPE : isIncremental;
  const isReduced = isProductDiscounted(msrpDiscountPercentage) || !!product.isOnSale;
  // The price of a ready-to-eat meal is that of its whole pack.
  const isPriceOfPack = !isAgainstPlan && product.legacyType !== ProductType.RECIPE;
  const quantity = getProductQty({
    ...product.quantity,
    type: isPriceOfPack ? product.legacyType : product.displayProductType,
  });

  return (
    <View
      testID="product-detail__price"
      style={tailwind(`flex-row flex-wrap items-baseline space-x-2 ${containerClasses}`)}
    >
      {isAgainstPlan ? (
        <PriceDifference
          price={(unitPrice || displayPrice) + surcharge}
          displayProductType={product.displayProductType}
          productQty={quantity}
          priceClasses={AGAINST_PLAN}
          samePriceClasses={AGAINST_PLAN}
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
          <BaseText text={quantity} classes="text-sm text-grey-dark" />
        </>
      )}
    </View>
  );
}
