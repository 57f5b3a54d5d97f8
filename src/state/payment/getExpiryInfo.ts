import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';

/** How long the card on file is still valid. */
export interface CardExpiryInfo {
  isExpired: boolean;
  isExpiringSoon: boolean;
  daysUntilExpiry: number;
  exp_year: number;
  exp_month: number;
}

const SOON_IN_DAYS = 30;

/** A card is valid until the last day of its month. */
export function getExpiryInfo(exp_year: number, exp_month: number): CardExpiryInfo {
  // Dates count months from 0, so this is the first day of the month after.
  const days = differenceInCalendarDays(new Date(exp_year, exp_month, 1), new Date());
  return {
    isExpired: days <= 0,
    isExpiringSoon: days > 0 && days <= SOON_IN_DAYS,
    daysUntilExpiry: Math.max(days, 0),
    exp_year,
    exp_month,
  };
}
