import { useContext } from 'react';
import { Text, View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { tailwind } from '@/components/kit/style';
import { HEADING } from '@/components/kit/text/headings';
import translate from '@/i18n';

/**
 * The name of a month over those of the weekdays. The library's own calls itself a slider, also where
 * the month can't be changed. Like the days below, its texts don't grow by themselves.
 */
export function MonthHeading({ month }: { month: { getMonth(): number } }) {
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  return (
    <View>
      <Text
        {...HEADING}
        allowFontScaling={false}
        style={[
          tailwind('my-4 font-medium text-black text-center'),
          { fontSize: hasActiveZoomText ? 21 : 19 },
        ]}
      >
        {translate('dates.monthNames')[month.getMonth()]}
      </Text>
      {/* Each day says its weekday itself. */}
      <View aria-hidden style={tailwind('flex-row mt-1.5 mb-1')}>
        {translate('dates.dayNamesShort').map((weekday) => (
          <Text
            key={weekday}
            allowFontScaling={false}
            numberOfLines={1}
            style={[
              tailwind('flex-1 font-bold text-teal-darkest text-center uppercase'),
              { fontSize: hasActiveZoomText ? 13 : 11 },
            ]}
          >
            {weekday}
          </Text>
        ))}
      </View>
    </View>
  );
}
