/** The counts and amounts of an order that the service's summary does not name. All in dollars. */
import type { CartItemModel } from '../cart/types';
import { isReadyMeal, kindOf } from '../products/kinds';
import { ProductType, RTE_PLAN_TYPE } from '../products/model';

type Lines = readonly CartItemModel[];
type Amount = number | string | null | undefined;

const sumOver = (lines: Lines, valueOf: (line: CartItemModel) => number): number =>
  lines.reduce((sum, line) => sum + valueOf(line), 0);

const dollars = (amount: Amount): number => Number.parseFloat(String(amount || 0));

const isRecipe = (line: CartItemModel): boolean => line.product_type === ProductType.RECIPE;

/** A heat-and-eat meal. */
export const isItemHE = (line: CartItemModel): boolean =>
  line.product_type === ProductType.STANDALONE && isReadyMeal(kindOf(line));

export const calculateHEMealsCount = (lines: Lines = []): number =>
  sumOver(lines, ({ quantity }) => quantity);

/** Heat-and-eat meals are counted by the unit, recipes by the line. */
export function calculateRecipeCounts(lines: Lines = []) {
  const recipes = lines.filter(isRecipe);
  return {
    heRecipesCount: calculateHEMealsCount(lines.filter(isItemHE)),
    rtcRecipesCount: recipes.length,
    rtcServingsCount: sumOver(
      recipes,
      ({ quantity, product }) => quantity * (product.package_quantity?.quantity ?? 1),
    ),
  };
}

export const calculateHEAmount = (lines: Lines = []): number =>
  sumOver(
    lines.filter(isItemHE),
    ({ quantity, price, product }) =>
      quantity * dollars(price || product.product_detail_info?.price?.price),
  );

export const calculateRTCAmount = (lines: Lines = []): number =>
  sumOver(
    lines.filter(isRecipe),
    ({ quantity, price, product }) =>
      quantity * dollars(price || product.product_detail_info?.price?.displayPrice),
  );

/** Where a recipe is priced by plan, its base price is that of one serving. */
export const calculateRTCAmountV3 = (lines: Lines = [], provinceCode?: string): number =>
  sumOver(lines.filter(isRecipe), ({ quantity, product }) => {
    const { price, prices } = product.product_detail_info ?? {};
    const planPrices = prices?.find(({ province }) => province === provinceCode)?.planPrices;
    const servings = planPrices?.length ? Number(product.package_quantity?.display_quantity) : 1;
    return quantity * servings * dollars(price?.priceBase);
  });

/** The service's total of add-ons is that of the groceries alone: no ready meal is in it. */
export function isGroceriesTotal(addonsTotal: Amount, lines: Lines): boolean {
  const groceries = sumOver(
    lines.filter((line) => !isRecipe(line) && !isItemHE(line)),
    ({ quantity, discounted_price, price }) => quantity * dollars(discounted_price ?? price),
  );
  return Math.abs(dollars(addonsTotal) - groceries) < 0.005;
}

/** The older catalogue counts heat-and-eat meals among the add-ons. */
export function calculateAddonsTotal(addonsTotal: Amount, heTotal: number, isV3: boolean): number {
  if (isV3) return dollars(addonsTotal);
  // In cents: what a computer leaves of 15.98 - 2 × 7.99 must not pass for an add-on.
  return Math.max(0, Math.round(100 * (dollars(addonsTotal) - heTotal)) / 100);
}

const COPIED_AMOUNTS = [
  'credit_total',
  'discount_total',
  'average_price_per_portion',
  'frozen_items_total',
  'plan_total',
  'premium_picks_total',
  'incremental_servings_count',
  'serving_adjustments_total',
  'subtotal',
  'tax_total',
  'grand_total',
] as const;

type ApiSummary = Partial<Record<(typeof COPIED_AMOUNTS)[number] | 'addons_total', Amount>>;

/** The service's summary in its own words, with what the two kinds of meals cost. @public */
export function buildSummaryAmounts(
  summary: ApiSummary,
  lines: Lines | undefined,
  isV3: boolean,
  provinceCode?: string,
): ApiSummary & { he_total: number; rtc_total: number } {
  const heTotal = calculateHEAmount(lines);
  return {
    ...Object.fromEntries(COPIED_AMOUNTS.map((name) => [name, summary[name]])),
    he_total: heTotal,
    rtc_total: isV3 ? calculateRTCAmountV3(lines, provinceCode) : calculateRTCAmount(lines),
    addons_total: calculateAddonsTotal(summary.addons_total, heTotal, isV3),
  };
}

/** @public */
export const isHeatAndEatMember = (plan?: { planType?: string } | null): boolean =>
  plan?.planType === RTE_PLAN_TYPE;
