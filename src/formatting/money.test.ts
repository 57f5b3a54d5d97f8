/*
 * Checks how amounts become price texts in English and French, and how cents and fees are added
 * up. The table sends each amount through both languages, with stress on floating-point residue,
 * negative values and input that is no amount. The later tests cover the number of decimals and
 * the arithmetic in cents.
 */
import { onPhoneIn } from '@/testing/phoneForTests';

/**
 * The money module reads the language once, while it loads, so each language needs a copy loaded
 * under it.
 */
const load = () => jest.requireActual<typeof import('./money')>('./money');
const english = onPhoneIn('en', load);
const french = onPhoneIn('fr', load);

/** Which blank groups the thousands is the platform's choice, as long as no line breaks there. */
const withPlainBlanks = (text: string) => text.replace(/[\u00a0\u202f]/g, '_');

// Amounts are cut to the cent by rounding down: 19.999 gives 19.99, while -3.456 goes away from
// zero to -3.46. 15.45 / 3 - 5.15 is a tiny negative number that must neither become a cent nor
// keep its minus sign.
test.each([
  { amount: 0, en: '$0.00', fr: '0,00_$' },
  { amount: '45.50', en: '$45.50', fr: '45,50_$' },
  { amount: 1234.5, en: '$1,234.50', fr: '1_234,50_$' },
  { amount: 19.99, en: '$19.99', fr: '19,99_$' },
  { amount: 1.1 + 2.2, en: '$3.30', fr: '3,30_$' },
  { amount: 19.999, en: '$19.99', fr: '19,99_$' },
  { amount: 1.005, en: '$1.00', fr: '1,00_$' },
  { amount: -3.456, en: '$-3.46', fr: '-3,46_$' },
  { amount: -0, en: '$0.00', fr: '0,00_$' },
  { amount: 15.45 / 3 - 5.15, en: '$0.00', fr: '0,00_$' },
  { amount: '  12.5 per box', en: '$12.50', fr: '12,50_$' },
  { amount: 'abc', en: '-', fr: '-' },
  { amount: '', en: '-', fr: '-' },
  { amount: null, en: '-', fr: '-' },
  { amount: undefined, en: '-', fr: '-' },
  { amount: NaN, en: '-', fr: '-' },
  { amount: Infinity, en: '-', fr: '-' },
])('writes $amount as $en, in French as $fr', ({ amount, en, fr }) => {
  expect(english.formatMoney(amount)).toBe(en);
  expect(withPlainBlanks(french.formatMoney(amount))).toBe(fr);
});

test('writes as many decimals as are asked for', () => {
  expect(english.formatCurrency({ amount: 25, decimalPlaces: 0 })).toBe('$25');
  // The cut to cents keeps 12.50 whole; the number format then rounds it up to 13.
  expect(english.formatCurrency({ amount: '12.50', decimalPlaces: 0 })).toBe('$13');
  expect(english.formatCurrency({ amount: 25 })).toBe('$25.00');
  expect(english.formatCurrency({})).toBe('-');
  // "15.00" counts as a whole number and loses its decimals. The empty text would count as 0
  // there, but it doesn't parse as an amount and gives "-".
  expect([15, '15.00', '12.50', ''].map(english.formatDollars)).toEqual([
    '$15',
    '$15',
    '$12.50',
    '-',
  ]);
});

test('turns cents into dollars and back, and adds the fees that there are', () => {
  const { calculateFees, convertToCents, formatMoney, prepareCurrencyFromCart } = english;
  expect(formatMoney(prepareCurrencyFromCart(1999))).toBe('$19.99');
  expect(prepareCurrencyFromCart()).toBe(0);
  expect(convertToCents(45.5)).toBe(4550);
  // A fee left out counts as 0: 5000 + 999 = 5999 cents.
  expect(calculateFees(5000, { deliveryFeeCents: 999 })).toBe(5999);
  expect(calculateFees(5000, { deliveryFeeCents: 999, serviceFeeCents: 150 })).toBe(6149);
});
