import { writeDate } from '@/formatting/dates';
import { readISODate } from '@/formatting/readDates';

/** The parts of the day on which a delivery arrives; empty texts without a date. */
export function useDateFormat(deliveryDate?: string, newDate?: string) {
  const date = readISODate(newDate || deliveryDate);
  return {
    day: writeDate(date, 'd'),
    weekday: writeDate(date, 'EEE'),
    month: writeDate(date, 'MMM'),
  };
}
