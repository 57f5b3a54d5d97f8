/*
 * Renders a calendar for the month of today and one for the next, and passes a press on an offered
 * day to the parent, which holds the choice. Both calendars share one map of marks keyed by date:
 * a date without an entry stays disabled by default.
 */
import { addMonths } from 'date-fns/addMonths';
import { useContext, useState, type ComponentProps } from 'react';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Calendar } from '@/components/kit/inputs/calendar';
import { FACES, getColor } from '@/components/kit/style';
import { writeDate } from '@/formatting/dates';
import translate from '@/i18n';
import { calendarTheme } from './calendarTheme';
import { MonthHeading } from './MonthHeading';

type Marks = NonNullable<ComponentProps<typeof Calendar>['markedDates']>;

interface Props {
  /** The dates that can be chosen, "2024-01-08". */
  offered: readonly string[];
  chosen: string | undefined;
  onChoose: (date: string) => void;
}

/** This month and the next, one below the other. */
export function DeliveryCalendar({ offered, chosen, onChoose }: Props) {
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  // Taken once per mount, so a render after midnight does not move the months or today's mark.
  const [now] = useState(() => new Date());
  const today = dayOf(now);
  const marks = marksOf(offered, chosen, today);
  // A shorter month ends the count early: 31 January leads to the last day of February, so no
  // month is skipped.
  return [today, dayOf(addMonths(now, 1))].map((month) => (
    <Calendar
      key={month}
      testID="delivery-calendar"
      initialDate={month}
      firstDay={0}
      customHeader={MonthHeading}
      hideExtraDays
      disableMonthChange
      disabledByDefault
      disableAllTouchEventsForDisabledDays
      markingType="custom"
      markedDates={marks}
      theme={calendarTheme(hasActiveZoomText)}
      onDayPress={({ dateString }) => {
        // An offer for today is refused here too, in line with its mark.
        if (dateString !== today && offered.includes(dateString)) onChoose(dateString);
      }}
    />
  ));
}

const dayOf = (date: Date): string => writeDate(date, 'yyyy-MM-dd');

/** How a day is called after its date. The library's own words are English. */
const called = (name: 'selected' | 'unavailable') => ({
  accessibilityLabel: translate(`deliveryAddress.dates.${name}`),
});

function marksOf(offered: readonly string[], chosen: string | undefined, today: string): Marks {
  if (offered.length === 0) return {};
  // Only offered dates get an entry, so a chosen date that is no longer offered shows no circle.
  // Today is written afterwards and replaces its own entry if it was offered.
  const marks: Marks = Object.fromEntries(
    offered.map((date) => {
      const selected = date === chosen;
      return [date, { disabled: false, selected, ...(selected && called('selected')) }];
    }),
  );
  // It is too late for today, whatever the service offers.
  marks[today] = {
    disabled: true,
    ...called('unavailable'),
    customStyles: {
      container: { borderRadius: 0, borderBottomWidth: 2, borderBottomColor: getColor('black') },
      text: { fontFamily: FACES.bold, color: getColor('black') },
    },
  };
  return marks;
}
