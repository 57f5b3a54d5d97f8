/*
 * Turns amounts into one or two texts side by side. PriceText gets what is to be paid, and
 * DiscountedPriceText, drawn only with isDiscounted, gets the list price. Both strings are
 * finished here, so the two children only style them.
 */
import { View } from 'react-native';
import { tailwind } from '@/components/kit/style';
import { formatMoney } from '@/formatting/money';
import translate from '@/i18n';
import { DiscountedPriceText } from './DiscountedPriceText';
import { PriceText } from './PriceText';

interface Props {
  /** Dollars. */
  price?: number | string;
  /** The list price, struck through beside a discounted price. */
  discountedPrice?: number | string;
  isDiscounted?: boolean;
  /** For what is taken off a bill. */
  showNegativePrice?: boolean;
  isFreePrice?: boolean;
  /** "delivery" for a delivery fee, which French calls free in another word. */
  priceType?: string;
  priceClasses?: string;
  discountedPriceClasses?: string;
  containerClasses?: string;
  testID?: string;
}

export function Price({
  price = 0,
  discountedPrice = 0,
  isDiscounted = false,
  showNegativePrice = false,
  isFreePrice = false,
  priceType = '',
  priceClasses = '',
  discountedPriceClasses = '',
  containerClasses = '',
  testID,
}: Props) {
  // Free wins over both the amount and the minus sign: a price of 5 reads as the free text with
  // isFreePrice, and -$5.00 with showNegativePrice alone.
  const text = isFreePrice
    ? translate('checkoutScreen.orderTotal.free')
    : `${showNegativePrice ? '-' : ''}${formatMoney(price)}`;
  // With no list price to strike, a free item strikes a word instead of a zero amount. Number()
  // makes the string "0.00" count as zero too.
  const listPrice =
    isFreePrice && Number(discountedPrice) === 0
      ? translate(`checkoutScreen.orderTotal.${priceType === 'delivery' ? 'freeShipping' : 'free'}`)
      : formatMoney(discountedPrice);

  return (
    <View style={tailwind(`flex-row items-baseline space-x-1 ${containerClasses}`)}>
      <PriceText
        price={text}
        classes={`${isDiscounted || isFreePrice ? 'text-red-500' : ''} ${priceClasses}`}
        testID={testID}
      />
      {isDiscounted && <DiscountedPriceText price={listPrice} classes={discountedPriceClasses} />}
    </View>
  );
}
