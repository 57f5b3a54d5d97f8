import { FACES, getColor } from '@/components/kit/style';

const DAY_CELL = { width: 36, height: 32, alignItems: 'center', justifyContent: 'center' } as const;

/** The look of the delivery calendar. Its texts don't grow by themselves. */
export function calendarTheme(hasActiveZoomText: boolean) {
  const headerSize = hasActiveZoomText ? 13 : 11;
  return {
    textDayFontFamily: FACES.link,
    textDayFontSize: hasActiveZoomText ? 18 : 14,
    textDayFontWeight: 'normal',
    // Makes up for the room that the library keeps below the number.
    textDayStyle: { marginTop: 5 },
    dayTextColor: getColor('teal'),
    textDisabledColor: '#B7B7B7',
    selectedDayBackgroundColor: getColor('teal'),
    selectedDayTextColor: getColor('white'),
    textMonthFontFamily: FACES.link,
    textMonthFontSize: hasActiveZoomText ? 21 : 19,
    textMonthFontWeight: 'normal',
    monthTextColor: getColor('black'),
    'stylesheet.day.basic': { base: DAY_CELL },
    'stylesheet.calendar.header': {
      dayHeader: {
        flex: 1,
        marginBottom: 4,
        fontFamily: FACES.bold,
        fontSize: headerSize,
        textAlign: 'center',
        textTransform: 'uppercase',
        color: getColor('teal-darkest'),
      },
    },
  } as const;
}
