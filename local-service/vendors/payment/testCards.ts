/** Why the bank refuses a card when it is saved. Any other number with a right check digit is taken. */
export const declineCodes: ReadonlyMap<string, string> = new Map([
  ['4000000000000002', 'stripe-card-declined'],
  ['4000000000009995', 'insufficient_funds'],
  ['4000000000000127', 'incorrect_cvc'],
  ['4000000000000069', 'expired_card'],
  ['5105105105105100', 'incorrect_funding_type_prepaid'],
]);

/** What the wallet of the browser's phone holds. */
export const walletCards = [
  { id: 'good', label: 'Mastercard 4444', number: '5555555555554444' },
  { id: 'declined', label: 'Visa 0002 (declined)', number: '4000000000000002' },
];

export function isCardNumber(number: string): boolean {
  if (!/^\d{15,16}$/.test(number)) return false;
  const digits = Array.from(number, Number).reverse();
  const doubled = digits.map((digit, place) => (place % 2 ? digit * 2 : digit));
  return doubled.reduce((sum, one) => sum + (one > 9 ? one - 9 : one), 0) % 10 === 0;
}

export function brandOf(number: string): string {
  if (/^3[47]/.test(number)) return 'American Express';
  return number.startsWith('4') ? 'Visa' : 'MasterCard';
}
