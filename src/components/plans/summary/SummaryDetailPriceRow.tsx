import { useContext, type ReactNode } from 'react';
import { View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { TextItemSkeleton } from '@/components/kit/placeholders/TextItemSkeleton';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { formatMoney } from '@/formatting/money';
import translate from '@/i18n';

interface Props {
  text?: string;
  /** The regular amount in dollars. The number 0 means unknown, but the text "0.00" is an amount. */
  price?: number | string;
  discountedPrice?: number | string;
  /** Strikes through the regular amount and shows the discounted one beside it. */
  isDiscounted?: boolean;
  /** The row is a discount. It is hidden when it is zero. */
  showNegativePrice?: boolean;
  isReactivationDiscount?: boolean;
  isLoading?: boolean;
  /** Directly after the label. */
  icons?: ReactNode;
  /** "delivery" for a delivery fee. French has another word for "free" there. */
  priceType?: string;
  containerClasses?: string;
  textClasses?: string;
  priceClasses?: string;
  skeletonContainerClasses?: string;
}

/** A label and its amount. */
export function SummaryDetailPriceRow({
  text = '',
  price,
  discountedPrice = 0,
  isDiscounted = false,
  showNegativePrice = false,
  isReactivationDiscount = false,
  isLoading = false,
  icons,
  priceType = '',
  containerClasses = '',
  textClasses = '',
  priceClasses = '',
  skeletonContainerClasses = '',
}: Props) {
  const size = useContext(DeviceInfoContext).hasActiveZoomText ? 'text-xs' : 'text-sm';
  const amount = Number.parseFloat(String(price));
  if (showNegativePrice && amount === 0) return null;

  const isFree = isDiscounted && amount === 0;
  const free = priceType === 'delivery' ? 'freeShipping' : 'free';
  const regular = isFree
    ? translate(`checkoutScreen.orderTotal.${free}`)
    : `${showNegativePrice ? '-' : ''}${formatMoney(amount)}`;
  const regularLook = isFree ? 'text-red-500' : isDiscounted ? 'line-through' : '';
  const discountedLook = isReactivationDiscount ? 'text-teal font-bold' : 'text-red-500';

  return (
    <View style={tailwind(`flex-row items-center justify-between gap-2 ${containerClasses}`)}>
      <View style={tailwind('flex-row items-center flex-shrink')}>
        <BaseText text={text} classes={`${size} flex-shrink ${textClasses}`} />
        {icons}
      </View>
      {isLoading || !price || Number.isNaN(amount) ? (
        <View style={tailwind(skeletonContainerClasses)}>
          <TextItemSkeleton width={70} />
        </View>
      ) : (
        <View style={tailwind('flex-row items-baseline gap-1')}>
          <BaseText text={regular} classes={`${size} ${regularLook} ${priceClasses}`} />
          {isDiscounted && !isFree && (
            <BaseText text={formatMoney(discountedPrice)} classes={`${size} ${discountedLook}`} />
          )}
        </View>
      )}
    </View>
  );
}
