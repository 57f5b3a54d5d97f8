import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';

/** How long the card on file is still valid. */
export interface CardExpiryInfo {
  isExpired: boolean;
  isExpiringSoon: boolean;
  daysUntilExpiry: number;
  /** As the service sends them: 2029, "29" or nothing at all. */
  exp_year?: number | string;
  exp_month?: number | string;
}

const SOON_IN_DAYS = 30;

/** A card is valid until the last day of its month, and for ever if we can't read which month that is. */
export function getExpiryInfo(
  exp_year: CardExpiryInfo['exp_year'],
  exp_month: CardExpiryInfo['exp_month'],
): CardExpiryInfo {
  const year = Number(exp_year);
  const month = Number(exp_month);
  // Dates count months from 0, so this is the first day of the month after.
  const end = new Date(year < 100 ? 2000 + year : year, month, 1);
  const days = year && month ? differenceInCalendarDays(end, new Date()) : Infinity;
  return {
    isExpired: days <= 0,
    isExpiringSoon: days > 0 && days <= SOON_IN_DAYS,
    daysUntilExpiry: Math.max(days, 0),
    exp_year,
    exp_month,
  };
}
