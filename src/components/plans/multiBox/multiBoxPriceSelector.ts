import { lruMemoize } from 'reselect';

import type { VariableCouponPricing } from '@/state/upsell/types';

/** The sum of all the discounts, in dollars. */
export const multiBoxPriceSelector = lruMemoize((discounts?: readonly VariableCouponPricing[]) =>
  discounts?.reduce((sum, each) => sum + Number.parseFloat(String(each.price_discount)), 0),
);
