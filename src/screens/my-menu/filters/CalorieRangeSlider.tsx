/*
 * Lets the user narrow the menu by calories with a two-ended slider. The applied range comes from
 * the store through useRangeFilter and is fitted to the scale for display. When a drag ends, the
 * two ends are turned into a label and stored, or the filter is dropped.
 */
import translate from '@/i18n';
import { CALORIE_SCALE as SCALE } from '@/state/search/scales';
import type { RangeFilter } from '@/state/search/types';
import { computeRange, type Range } from './slider/ranges';
import { RangeSlider } from './slider/RangeSlider';
import { useRangeFilter } from './slider/useRangeFilter';

export function CalorieRangeSlider() {
  const [applied, replace] = useRangeFilter('calories');
  return (
    <RangeSlider
      testID="calorie-slider"
      name={translate('filterScreen.caloriesPerPortion')}
      scale={SCALE}
      range={getCalorieInitialValues(applied)}
      renderMarkLabel={markOf}
      speak={(value) => translate('filterScreen.range.calories', { calories: markOf(value) })}
      onChangeEnd={({ from, to }) => {
        // No label means no filter, so undefined is passed on and the range goes.
        const label = getCaloriesLabel(from, to);
        replace(label ? { label, min: from, max: to } : undefined);
      }}
    />
  );
}

/** The applied range, or the whole scale. */
const getCalorieInitialValues = (applied: RangeFilter | undefined): Range =>
  computeRange(applied?.min ?? SCALE.min, applied?.max ?? SCALE.max, SCALE);

/**
 * The top mark stands for that value and more, hence the plus sign.
 */
const markOf = (calories: number) => `${calories}${calories === SCALE.max ? '+' : ''}`;

/** None for the whole scale, which is no filter. */
function getCaloriesLabel(from: number, to: number): string | undefined {
  // Must come first: the whole scale would also match the next check and be stored as "under" the
  // maximum.
  if (from === SCALE.min && to === SCALE.max) return undefined;
  if (from === SCALE.min) return translate('filterScreen.caloriesUnder', { calories: to });
  if (to === SCALE.max) return translate('filterScreen.caloriesOver', { calories: from });
  return translate('filterScreen.caloriesRange', { from, to });
}
