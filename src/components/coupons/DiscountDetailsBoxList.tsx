import { useContext } from 'react';
import { View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { tailwind } from '@/components/kit/style';
import type { PromoBoxDiscount } from '@/state/coupon/types';
import { getHasMaxDollarValue } from './boxTexts';
import { DiscountDetailsBox } from './DiscountDetailsBox';

interface Props {
  data?: readonly PromoBoxDiscount[];
  isVertical?: boolean;
}

/** The deliveries that a coupon runs over, side by side or as a line of stops. */
export function DiscountDetailsBoxList({ data = [], isVertical = false }: Props) {
  const { hasActiveZoomText, isNarrow } = useContext(DeviceInfoContext);
  const columns = Math.min(data.length, hasActiveZoomText || isNarrow ? 2 : 4);
  return (
    <View role="list" style={tailwind(isVertical ? '' : 'flex-row flex-wrap space-y-4')}>
      {data.map((box, index) => (
        <View
          key={index}
          role="listitem"
          style={tailwind(isVertical ? '' : `w-1/${columns} px-0.5`)}
        >
          <DiscountDetailsBox
            week={index + 1}
            box={box}
            isVertical={isVertical}
            hasCapLine={data.some(getHasMaxDollarValue)}
          />
          {isVertical && index < data.length - 1 && <View style={CONNECTOR} />}
        </View>
      ))}
    </View>
  );
}

/** From the middle of one icon to the middle of the next. */
const CONNECTOR = { ...tailwind('bg-gray-300 -my-1'), width: 2, height: 43, marginLeft: 19 };
