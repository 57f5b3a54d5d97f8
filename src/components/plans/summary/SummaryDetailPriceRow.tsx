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
  /** The regular amount in dollars. The number 0 is "not known yet", the text "0.00" an amount. */
  price?: number | string;
  discountedPrice?: number | string;
  /** Strikes the regular amount through; the discounted one follows it. */
  isDiscounted?: boolean;
  /** For what is taken off. Such a row is left out when it is zero. */
  showNegativePrice?: boolean;
  isReactivationDiscount?: boolean;
  isLoading?: boolean;
  /** Right behind the label. */
  icons?: ReactNode;
  /** "delivery" for a delivery fee, which French calls free in another word. */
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
