import type { Cents } from './money.ts';

export type Fee = {
  type: 'DELIVERY' | 'FROZEN_BOX' | 'RURAL';
  amount: Cents;
  /** What it is when it is due. */
  usual: Cents;
  /** With so much in the box it is waived; 0 for a fee that never is. */
  waivedFrom: Cents;
};

export const FREE_DELIVERY_FROM: Cents = 12_500;
const FREE_FROZEN_BOX_FROM: Cents = 3000;

const fee = (type: Fee['type'], usual: Cents, isDue: boolean, waivedFrom = 0): Fee => ({
  type,
  amount: isDue ? usual : 0,
  usual,
  waivedFrom,
});

/** A box for Newfoundland takes the ferry. */
export const deliveryFee = (subtotal: Cents, provinceCode: string): Fee =>
  fee(
    'DELIVERY',
    provinceCode === 'NF' ? 1499 : 999,
    subtotal < FREE_DELIVERY_FROM,
    FREE_DELIVERY_FROM,
  );

/** Frozen food travels in a box of its own, with dry ice. */
export const frozenFee = (frozen: Cents): Fee =>
  fee('FROZEN_BOX', 1099, frozen > 0 && frozen < FREE_FROZEN_BOX_FROM, FREE_FROZEN_BOX_FROM);

/** A postal code whose first digit is 0 lies in the country. */
export const ruralFee = (postalCode: string): Fee => fee('RURAL', 499, postalCode[1] === '0');
