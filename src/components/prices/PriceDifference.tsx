import { View } from 'react-native';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { formatMoney } from '@/formatting/money';
import { useSubscribedPlanPricing } from '@/hooks/products';
import translate from '@/i18n';
import { ProductType } from '@/state/products/model';
import { differencePricePerServing } from '@/state/products/perServing';

interface Props {
  /** Dollars a serving. */
  price?: number | string;
  displayProductType?: string;
  /** What the price buys; follows the price of anything but a recipe. */
  productQty?: string;
  /** A difference that the caller has worked out, in dollars. */
  givenPriceDifference?: number;
  priceClasses?: string;
  samePriceClasses?: string;
}

/** What a serving costs compared with the customer's plan: "+ $2.00 per serving". */
export function PriceDifference({
  price,
  displayProductType = ProductType.RECIPE,
  productQty = '',
  givenPriceDifference,
  priceClasses = '',
  samePriceClasses = '',
}: Props) {
  const planPrice = useSubscribedPlanPricing();
  const isRecipe = displayProductType === ProductType.RECIPE;
  const difference =
    givenPriceDifference === undefined || Number.isNaN(givenPriceDifference)
      ? differencePricePerServing(planPrice, price, isRecipe)
      : givenPriceDifference;

  if (difference === undefined) {
    // Nothing to compare with: the price itself is all that is true.
    return Number(price) > 0 ? <BaseText text={perServing(price)} classes={priceClasses} /> : null;
  }
  const amount = formatMoney(difference);
  if (amount === formatMoney(0)) {
    return (
      <BaseText
        text={translate('productCard.pricePerception.samePrice')}
        classes={samePriceClasses}
      />
    );
  }

  const text =
    difference > 0 ? (
      translate('pricePerception.increment', { priceDifference: amount })
    ) : (
      <>
        <TitleText
          text={translate('pricePerception.decrement')}
          classes={`text-xs ${priceClasses} font-bold`}
        />
        {translate('pricePerception.priceDifference', {
          priceDifference: amount.replace(/[-−]/, ''),
        })}
      </>
    );
  return (
    <View style={tailwind('flex-row flex-wrap items-baseline flex-shrink space-x-1')}>
      <BaseText text={text} classes={`flex-shrink ${priceClasses}`} />
      {!isRecipe && productQty !== '' && <BaseText text={productQty} />}
    </View>
  );
}

const perServing = (price: Props['price']): string =>
  translate('pricePerception.priceDifference', { priceDifference: formatMoney(price) });
