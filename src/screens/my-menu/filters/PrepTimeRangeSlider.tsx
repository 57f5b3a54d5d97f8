/*
 * Lets the user limit the preparation time with a two-ended slider. The slider works in minutes
 * while the stored filter holds seconds, so values are converted on the way in and out: 5 to 30
 * minutes is stored as 300 to 1800.
 */
import translate from '@/i18n';
import { PREP_TIME_SCALE as SCALE } from '@/state/search/scales';
import { transformSecondsToMinutes as minutesOf } from '@/utilities/time';
import { computeRange } from './slider/ranges';
import { RangeSlider } from './slider/RangeSlider';
import { useRangeFilter } from './slider/useRangeFilter';

/** Its whole scale is a filter too: some dishes take longer than that. */
export function PrepTimeRangeSlider() {
  // Undefined until a range is stored; the handles then rest at the ends of the scale.
  const [applied, replace] = useRangeFilter('prep_time');
  return (
    <RangeSlider
      testID="prep-time-slider"
      name={translate('filterScreen.prepTime')}
      scale={SCALE}
      range={
        applied
          ? computeRange(minutesOf(applied.min), minutesOf(applied.max), SCALE)
          : { from: SCALE.min, to: SCALE.max }
      }
      renderMarkLabel={(minutes) => `${minutes}m`}
      speak={(minutes) => translate('filterScreen.range.minutes', { minutes })}
      onChangeEnd={({ from, to }) =>
        replace({ label: `${from}m - ${to}m`, min: from * 60, max: to * 60 })
      }
    />
  );
}
