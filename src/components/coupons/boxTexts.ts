/*
 * Turns the raw fields of a discount into texts and classes for the screen. A cap is read,
 * rounded, formatted and put into a sentence, but only after a check that it is above zero, so a
 * missing or zero cap yields no text. For a promo box, one test of whether its discount is still
 * to come picks both wording and colour.
 */
import { formatMoney } from '@/formatting/money';
import translate, { translateCode } from '@/i18n';
import type { DeliveryDiscount, PromoBoxDiscount } from '@/state/coupon/types';

const TEXTS = 'discountInfo.discountDetails';

/**
 * The field comes in two spellings. A 0 in the first one stands, since only null or undefined
 * falls through to the second.
 */
export const getMaxDollarValue = (box: DeliveryDiscount) =>
  box.max_dollar_value ?? box.maxDollarValue;

/** In whole dollars. */
export function getNormalizedCapAmount(box: DeliveryDiscount) {
  // "59.60" becomes 60. What can't be read as a number is handed back unchanged.
  const cap = getMaxDollarValue(box);
  const dollars = Number.parseFloat(String(cap));
  return Number.isNaN(dollars) ? cap : Math.round(dollars);
}

/**
 * A missing cap becomes NaN here, which is not above 0.
 */
export const getHasMaxDollarValue = (box: DeliveryDiscount): boolean =>
  Number(getMaxDollarValue(box)) > 0;

export const getFormattedCap = (box: DeliveryDiscount, hasCap: boolean): string | undefined =>
  hasCap ? formatMoney(getNormalizedCapAmount(box), { decimalPlaces: 0 }) : undefined;

export const getCapOnlyText = (cap: string): string => translate(`${TEXTS}.capOnly`, { cap });

/** "Up to $60", for a discount that has a cap. */
export function getCapText(discount: DeliveryDiscount = {}): string | undefined {
  const cap = getFormattedCap(discount, getHasMaxDollarValue(discount));
  return cap && getCapOnlyText(cap);
}

export const getWeekLabel = (week: number): string =>
  translateCode(`${TEXTS}.weeks`, String(week), translate(`${TEXTS}.laterWeek`, { week }));

export const getWeekText = ({
  hasMaxDollarValue,
  formattedCap,
  weekLabel,
}: {
  hasMaxDollarValue: boolean;
  formattedCap?: string;
  weekLabel: string;
}): string =>
  hasMaxDollarValue && formattedCap ? `${weekLabel} (${getCapOnlyText(formattedCap)})` : weekLabel;

const isToCome = (box: PromoBoxDiscount): boolean => !box.isUsed && !!box.value;

export const getDiscountText = ({
  box,
  couponValue: amount = '',
}: {
  box: PromoBoxDiscount;
  couponValue?: string;
}): string =>
  isToCome(box)
    ? translate(`${TEXTS}.percentOff`, { amount })
    : translate(`${TEXTS}.used`, { amount });

export const getPillBackgroundClasses = (box: PromoBoxDiscount): string =>
  isToCome(box) ? 'bg-red' : 'bg-gray-500';
