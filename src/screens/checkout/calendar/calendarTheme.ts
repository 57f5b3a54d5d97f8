import { FACES, getColor } from '@/components/kit/style';

const DAY_CELL = { width: 36, height: 32, alignItems: 'center', justifyContent: 'center' } as const;
/** A circle: as wide as the cell is high. */
const CHOSEN_DAY = { width: 32, borderRadius: 16, backgroundColor: getColor('teal') } as const;

/** The look of the delivery calendar. Its texts don't grow by themselves. */
export function calendarTheme(hasActiveZoomText: boolean) {
  return {
    textDayFontFamily: FACES.link,
    textDayFontSize: hasActiveZoomText ? 18 : 14,
    textDayFontWeight: 'normal',
    // Makes up for the room that the library keeps below the number.
    textDayStyle: { marginTop: 5 },
    dayTextColor: getColor('teal'),
    textDisabledColor: '#B7B7B7',
    todayTextColor: getColor('black'),
    selectedDayTextColor: getColor('white'),
    'stylesheet.day.basic': { base: DAY_CELL, selected: CHOSEN_DAY },
  } as const;
}
