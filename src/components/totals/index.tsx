/*
 * Binds the one bill to each of the five layouts. The breakdown is written after the spread props,
 * so a caller cannot replace it.
 */
import { Bill, type BillProps } from './Bill';
import { LAYOUTS } from './layouts';

/** The classic bill of the cart. */
export const OrderTotal = (props: BillProps) => <Bill {...props} breakdown={LAYOUTS.classic} />;

export const OrderTotalPricePerceptionV2 = (props: BillProps) => (
  <Bill {...props} breakdown={LAYOUTS.cartMealKits} />
);

export const OrderTotalHeatAndEatV2 = (props: BillProps) => (
  <Bill {...props} breakdown={LAYOUTS.cartReadyMeals} />
);

export const OrderTotalPricePerception = (props: BillProps) => (
  <Bill {...props} breakdown={LAYOUTS.checkoutMealKits} />
);

/**
 * Unlike the cart's ready-meal bill, this prices kits by their lines.
 */
export const OrderTotalHeatAndEat = (props: BillProps) => (
  <Bill {...props} breakdown={LAYOUTS.checkoutReadyMeals} />
);
