import { getLanguageCode, type Language } from '@/i18n/language';
import { memoize } from '@/utilities/memoize';

/** Dollars, as a number or as the decimal text that the service sends. */
type Amount = number | string | null | undefined;

interface MoneyOptions {
  /** Digits after the decimal sign. */
  decimalPlaces?: number;
}

const NO_BREAK_SPACE = '\u00a0';

const language = getLanguageCode();

const WITH_SIGN: Readonly<Record<Language, (number: string) => string>> = {
  en: (number) => `$${number}`,
  fr: (number) => `${number}${NO_BREAK_SPACE}$`,
};

const numberFormat = memoize(
  (decimalPlaces: number) =>
    new Intl.NumberFormat(language, {
      minimumFractionDigits: decimalPlaces,
      maximumFractionDigits: decimalPlaces,
    }),
);

/**
 * Cuts off what is below a cent: nobody pays more than the price says. The product is rounded first,
 * because 19.99 * 100 is 1998.9999999999998 to a computer, and two equal prices can be apart by
 * -0.0000000000000009, which would read as a cent.
 */
const fixedTwoDecimalPlaces = (dollars: number): number =>
  Math.floor(Number((dollars * 100).toFixed(6))) / 100;

/** "$1,234.50", in French "1 234,50 $"; "-" for anything that isn't an amount. */
export function formatMoney(amount: Amount, { decimalPlaces = 2 }: MoneyOptions = {}): string {
  const dollars = Number.parseFloat(String(amount));
  if (!Number.isFinite(dollars)) return '-';
  // Adding 0 takes the sign off a zero.
  const number = numberFormat(decimalPlaces).format(fixedTwoDecimalPlaces(dollars) + 0);
  return WITH_SIGN[language](number);
}

export const formatCurrency = ({
  amount,
  decimalPlaces,
}: MoneyOptions & { amount?: Amount }): string => formatMoney(amount, { decimalPlaces });

/** "$15", and "$12.50" where there are cents to tell. */
export const formatDollars = (amount: Amount): string =>
  formatMoney(amount, { decimalPlaces: Number(amount) % 1 === 0 ? 0 : 2 });

/** Cents to dollars. */
export const prepareCurrencyFromCart = (cents = 0): number => cents / 100;

export const convertToCents = (dollars = 0): number => dollars * 100;

/** Whole cents add up and divide exactly. */
export const inCents = (dollars: Amount): number =>
  Math.round(convertToCents(Number(dollars ?? 0)));

export const calculateFees = (
  amountCents: number,
  {
    serviceFeeCents = 0,
    deliveryFeeCents = 0,
  }: { serviceFeeCents?: number; deliveryFeeCents?: number },
): number => amountCents + serviceFeeCents + deliveryFeeCents;
