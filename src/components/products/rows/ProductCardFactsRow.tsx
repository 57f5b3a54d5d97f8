/*
 * Shows a meal's preparation time and calories in a form that depends on the card size found in
 * context. Both facts are rounded and filtered first; a large card then hands them as text to
 * `ProductAttributesDetailRow`, and other sizes draw an icon with a bare number.
 */
import Clock from 'lucide-react-native/icons/clock';
import Flame from 'lucide-react-native/icons/flame';
import { useContext } from 'react';
import { View } from 'react-native';

import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';
import { SizeContext } from '../card/sizes';
import { ProductAttributesDetailRow } from './ProductAttributesDetailRow';

interface Props {
  /** Minutes. */
  prepTime?: number | null;
  calories?: number | null;
}

/** How long a meal takes and how rich it is. Only the large card has room to name the units. */
export function ProductCardFactsRow({ prepTime, calories }: Props) {
  const size = useContext(SizeContext);
  // Rounding comes before the filter, so 0.4 becomes 0 and is dropped, while 12.6 is shown as 13.
  // Null and undefined count as 0 and go the same way.
  const facts = [
    { Sign: Clock, value: Math.round(prepTime ?? 0), unit: translate('productCard.minutes') },
    {
      Sign: Flame,
      value: Math.round(calories ?? 0),
      unit: translate('productDetail.nutritionData.calories.unit'),
    },
  ].filter(({ value }) => value > 0);
  // No check for an empty list is needed before this, as the attributes row draws nothing without
  // facts.
  if (size === 'LG') {
    return (
      <ProductAttributesDetailRow attributes={facts.map(({ value, unit }) => `${value} ${unit}`)} />
    );
  }
  if (facts.length === 0) return null;
  // The unit is missing from sight here, so each pair is one accessible element whose label speaks
  // it, such as "25" followed by the unit. The unit is also the React key and must differ between
  // the two facts.
  return (
    <View style={tailwind('flex-row gap-3')}>
      {facts.map(({ Sign, value, unit }) => (
        <View
          key={unit}
          accessible
          role="img"
          aria-label={`${value} ${unit}`}
          style={tailwind('flex-row items-center gap-1')}
        >
          <Sign size={14} color={getColor('grey-dark')} />
          <BaseText text={value} classes="text-grey-dark" numberOfLines={1} />
        </View>
      ))}
    </View>
  );
}
