import { isMeal } from '../../catalogue/kinds.ts';
import type { Product } from '../../catalogue/product.ts';
import { families, type Plan } from '../plans/sizes.ts';
import { deliveryFee, frozenFee, ruralFee, type Fee } from './fees.ts';
import { sumOf, type Cents } from './money.ts';
import { deductionOf, type Discount } from './offers.ts';
import { taxesOn, type Tax } from './taxes.ts';

/** A box worth less is not sent. */
export const MINIMUM: Cents = 4500;

/** What one line of a box costs, all its units together. */
export type Charge = {
  kind: Product['kind'];
  amount: Cents;
  servings: number;
  isFrozen: boolean;
  isTaxed: boolean;
};

/** All that the price of a box depends on beside what is in it. */
export type Terms = {
  plan: Plan;
  provinceCode: string;
  postalCode: string;
  discount?: Discount;
  /** What is left of the customer's credit for this box. */
  credit: Cents;
};

export type Bill = ReturnType<typeof billFor>;

export const portionPriceOf = ({ code }: Plan): Cents =>
  families.find((family) => family.code === code)?.price ?? 0;

export function billFor(charges: Charge[], terms: Terms) {
  const amountOf = (fits: (charge: Charge) => boolean) =>
    sumOf(charges.filter(fits), ({ amount }) => amount);
  const subtotal = amountOf(() => true);
  const groceries = amountOf((charge) => !isMeal(charge));
  const frozen = amountOf(({ isFrozen }) => isFrozen);

  const fees: Fee[] = [
    deliveryFee(subtotal, terms.provinceCode),
    frozenFee(frozen),
    ruralFee(terms.postalCode),
  ];
  const feeTotal = sumOf(fees, ({ amount }) => amount);
  // Coupons are for meals, and meals are never taxed: a discount leaves the taxes as they are.
  const discount = terms.discount ? deductionOf(terms.discount, subtotal - groceries) : 0;
  const taxes: Tax[] = taxesOn(amountOf(({ isTaxed }) => isTaxed) + feeTotal, terms.provinceCode);
  const taxTotal = sumOf(taxes, ({ amount }) => amount);
  const due = subtotal - discount + feeTotal + taxTotal;
  const credit = subtotal > 0 ? Math.min(terms.credit, due) : 0;

  return {
    subtotal,
    kits: againstPlan(
      charges.filter(({ kind }) => kind === 'recipe'),
      terms.plan,
    ),
    groceries,
    frozen,
    fees,
    discount,
    taxes,
    taxTotal,
    credit,
    total: due - credit,
  };
}

/** What the meal kits cost, told as the plan's price and the two ways of straying from it. */
function againstPlan(kits: Charge[], plan: Plan) {
  const amount = sumOf(kits, (kit) => kit.amount);
  const servings = sumOf(kits, (kit) => kit.servings);
  const perServing = servings > 0 ? Math.round(amount / servings) : 0;
  // Beside a plan of ready meals a kit simply costs its price.
  if (servings === 0 || plan.code === 'heatneat') {
    return { perServing, plan: 0, moreServings: 0, adjustment: 0, premium: 0 };
  }
  const planServings = plan.number_of_portions * plan.number_of_recipes;
  const price = portionPriceOf(plan);
  return {
    perServing,
    plan: planServings * price,
    moreServings: servings - planServings,
    adjustment: (servings - planServings) * price,
    premium: amount - servings * price,
  };
}
