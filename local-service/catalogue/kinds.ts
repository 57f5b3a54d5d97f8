import type { Product } from './product.ts';

type Kind = Pick<Product, 'kind'>;

/** What the app is told of a kind, and what a plan and a coupon are for: whoever adds one fills in its row. */
const KINDS: Readonly<Record<Product['kind'], { code: string; isMeal: boolean }>> = {
  recipe: { code: 'RTC', isMeal: true },
  ready: { code: 'H&E', isMeal: true },
  grocery: { code: 'PL', isMeal: false },
};

/** As the current records and the lines of a cart name it. */
export const typeCodeOf = ({ kind }: Kind): string => KINDS[kind].code;

export const isMeal = ({ kind }: Kind): boolean => KINDS[kind].isMeal;
