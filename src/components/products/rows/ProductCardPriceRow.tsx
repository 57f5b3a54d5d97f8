import { useContext } from 'react';
import { View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { Price } from '@/components/prices/Price';
import { MealPrice } from '@/components/prices/MealPrice';
import { ProductCardSalePriceRow } from '@/components/prices/ProductCardSalePriceRow';
import { useSelectedDeliveryDate } from '@/hooks/delivery';
import { useHasScheduledSubscription } from '@/hooks/plan';
import { useCheckAlgoliaV3Index, useIncrementalPricePerServing } from '@/hooks/products';
import { useRemoteConfigValue } from '@/hooks/remoteConfig';
import { isProductDiscounted, isValidPromo } from '@/state/products/productRules';
import { remoteConfigKeys } from '@/state/remoteConfig/keys';
import { SizeContext } from '../card/sizes';
import type { CardProduct } from '../card/types';
import { productCardServingText, productCardWeightText } from './amountTexts';

interface Props {
  product: CardProduct;
}

/** The sale, which everybody sees, and the price, unless the caller hides it. */
export function ProductCardPriceRows({
  product,
  isPriceHidden = false,
}: Props & { isPriceHidden?: boolean }) {
  // There the picture wears the tag, and the discount has room behind the price.
  const isTagged = useContext(SizeContext) === 'LG' && !!product.isOnSale;
  const sale = (product.price?.displayPrice ?? 0) > 0 && (
    <ProductCardSalePriceRow
      attributes={product.attributes}
      price={product.price}
      showsPill={!isTagged}
    />
  );
  const price = !isPriceHidden && <ProductCardPriceRow product={product} />;
  return isTagged ? (
    <View style={tailwind('flex-row flex-wrap items-center space-x-2')}>
      {price}
      {sale}
    </View>
  ) : (
    <>
      {sale}
      {price}
    </>
  );
}

/** The price and what it buys. It depends on the plan, so only subscribers are shown one. */
export function ProductCardPriceRow({ product }: Props) {
  const isSubscriber = useHasScheduledSubscription();
  const isPerServing = useIncrementalPricePerServing(product);
  const isSmall = useContext(SizeContext) === 'SM';
  const textSize = isSmall ? 'text-xs' : 'text-sm';
  if (!isSubscriber || product.price?.displayPrice === undefined) return null;
  return (
    <View
      testID="product-card-price-row"
      // Small cards give the amount a line of its own, so that neighbours' names stand level.
      style={tailwind(isSmall ? '' : 'flex-row flex-wrap items-baseline space-x-1 mb-0.5')}
    >
      {isPerServing ? (
        <PerServing product={product} textSize={textSize} />
      ) : (
        <InDollars product={product} textSize={textSize} />
      )}
    </View>
  );
}

interface WayProps extends Props {
  textSize: string;
}

function PerServing({ product, textSize }: WayProps) {
  const { price } = product;
  const isV3Week = useCheckAlgoliaV3Index(useSelectedDeliveryDate());
  return (
    <MealPrice
      meal={product}
      isLine={!!product.deliveryDate}
      price={(isV3Week && price?.unitPrice) || price?.displayPrice}
      classes={`${textSize} font-medium`}
    />
  );
}

function InDollars({ product, textSize }: WayProps) {
  const { displayPrice, displayPriceMsrp, msrpDiscountPercentage } = product.price ?? {};
  // Beside prices that are told by the serving, the amounts are as dark as these.
  const isAmongDifferences = useRemoteConfigValue(remoteConfigKeys.INCREMENTAL_PRICE_PER_SERVING);
  const { isNarrow, fontScale } = useContext(DeviceInfoContext);
  const isFreePrice = displayPrice === 0;
  // A list price that is no higher, or is missing, would be struck through for nothing.
  const isDiscounted =
    (isProductDiscounted(msrpDiscountPercentage) || !!product.isOnSale) &&
    isValidPromo(displayPriceMsrp, displayPrice);
  // Half of a screen that is narrow, or has larger letters, can't hold unit and weight on one line, and would
  // break within a word.
  const isTight = useContext(SizeContext) === 'SM' && (isNarrow || fontScale > 1);
  const amount = [productCardServingText(product), productCardWeightText(product)]
    .filter(Boolean)
    .join(isTight ? ' ' : '\u00a0');
  return (
    <>
      <Price
        price={displayPrice}
        discountedPrice={displayPriceMsrp}
        isFreePrice={isFreePrice}
        isDiscounted={isDiscounted}
        priceClasses={`${textSize} ${isFreePrice ? '' : 'text-black font-medium'}`}
        discountedPriceClasses="text-xs"
      />
      {!isFreePrice && amount !== '' && (
        <ProductServingText
          text={amount}
          classes={`flex-shrink ${isAmongDifferences ? 'text-black' : ''}`}
          numberOfLines={3}
        />
      )}
    </>
  );
}

interface TextProps {
  text?: string;
  classes?: string;
  numberOfLines?: number;
  testID?: string;
}

/** What a price buys, wherever it stands. */
export const ProductServingText = ({
  text = '',
  classes = '',
  numberOfLines = 1,
  testID = 'product__serving-text',
}: TextProps) => (
  <BaseText
    testID={testID}
    text={text}
    classes={`text-grey-dark ${classes}`}
    numberOfLines={numberOfLines}
  />
);
