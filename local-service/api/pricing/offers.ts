import type { Words } from '../../catalogue/words.ts';
import { percentOf, type Cents } from './money.ts';

/** What a coupon takes off the meals of one box: percent or dollars, and at most `cap` dollars. */
export type Step = { value: number; cap?: number };

export type Coupon = {
  id: number;
  code: string;
  type: 'DOLLAR' | 'PERCENT';
  /** One for each box that it is good for, in the order of delivery. */
  steps: [Step, ...Step[]];
  message: Words;
  /** For everybody when absent. */
  audience?: 'newcomers' | 'former subscribers';
  isForReadyToEatToo?: boolean;
  /** Why nobody gets it for a weekly box. */
  refusedAs?:
    'coupon-expired' | 'single-use-coupon-consumed' | 'coupon-not-applicable-to-cart-origin';
};

export const welcome: Coupon = {
  id: 1,
  code: 'WELCOME20',
  type: 'PERCENT',
  steps: [{ value: 20 }],
  message: { en: '20% off your first box', fr: '20\u00a0% de rabais sur votre première boîte' },
  audience: 'newcomers',
};

export const comeback: Coupon = {
  id: 3,
  code: 'COMEBACK30',
  type: 'PERCENT',
  steps: [{ value: 30 }, { value: 15 }],
  message: {
    en: '30% off your next box, and 15% off the one after',
    fr: '30\u00a0% de rabais sur votre prochaine boîte, puis 15\u00a0% sur la suivante',
  },
  audience: 'former subscribers',
};

const offNextBox = (type: Coupon['type'], value: number): Words => ({
  en: `${type === 'DOLLAR' ? `$${value}` : `${value}%`} off your next box`,
  fr: `${value}\u00a0${type === 'DOLLAR' ? '$' : '%'} de rabais sur votre prochaine boîte`,
});

const offFirstBox = (value: number): Words => ({
  en: `$${value} off your first box`,
  fr: `${value}\u00a0$ de rabais sur votre première boîte`,
});

const dollarsOff = (id: number, code: string, value: number): Coupon => ({
  id,
  code,
  type: 'DOLLAR',
  steps: [{ value }],
  message: offNextBox('DOLLAR', value),
});

/** What friends are sent. */
export const freeBox: Coupon = {
  id: 8,
  code: 'FREEBOX',
  type: 'PERCENT',
  steps: [{ value: 100 }],
  message: {
    en: 'The meals of your first box are free',
    fr: 'Les repas de votre première boîte sont gratuits',
  },
  audience: 'newcomers',
};

/** What a customer's link takes off the friend's first box, in dollars. */
export const GIFT = 40;

/** The code names the customer, who is thanked for it. */
export const giftFrom = (customerId: number): Coupon => ({
  ...dollarsOff(9, `FRIEND${GIFT}-${customerId}`, GIFT),
  message: offFirstBox(GIFT),
  audience: 'newcomers',
});

const coupons: Coupon[] = [
  welcome,
  freeBox,
  dollarsOff(2, 'THANKS10', 10),
  comeback,
  {
    id: 4,
    code: 'FOURBOXES',
    type: 'PERCENT',
    steps: [{ value: 50, cap: 60 }, { value: 30, cap: 40 }, { value: 20 }, { value: 10 }],
    message: { en: 'Savings on four boxes', fr: 'Des rabais sur quatre boîtes' },
  },
  { ...dollarsOff(5, 'SUMMER15', 15), refusedAs: 'coupon-expired' },
  { ...dollarsOff(6, 'GOLDEN50', 50), refusedAs: 'single-use-coupon-consumed' },
  { ...dollarsOff(7, 'MARKET5', 5), refusedAs: 'coupon-not-applicable-to-cart-origin' },
  // The sign-up puts this one in the place of the welcome offer, so it is worth the same.
  { ...welcome, id: 20, code: 'READYMEAL20', isForReadyToEatToo: true },
  ...[30, 40, 50].map((value): Coupon => ({
    ...dollarsOff(value, `READYMEAL${value}`, value),
    message: offFirstBox(value),
    audience: 'newcomers',
    isForReadyToEatToo: true,
  })),
];

export function findCoupon(text: string): Coupon | undefined {
  const code = text.trim().toUpperCase();
  const [, giver] = /-(\d+)$/.exec(code) ?? [];
  return [...coupons, giftFrom(Number(giver))].find((coupon) => coupon.code === code);
}

export const suitsFamily = (coupon: Coupon, family: string): boolean =>
  family !== 'heatneat' || coupon.isForReadyToEatToo === true;

/** A coupon as it applies to one box: the first that has it is number 0. */
export type Discount = { coupon: Coupon; number: number };

/** A coupon that is partly used no longer promises its first discount. */
export function messageOf({ coupon, number }: Discount): Words {
  const step = number > 0 && coupon.steps[number];
  return step ? offNextBox(coupon.type, step.value) : coupon.message;
}

export function deductionOf({ coupon, number }: Discount, meals: Cents): Cents {
  const { value, cap = Infinity } = coupon.steps[number] ?? { value: 0 };
  const off = coupon.type === 'PERCENT' ? percentOf(meals, value) : value * 100;
  return Math.min(off, cap * 100, meals);
}
