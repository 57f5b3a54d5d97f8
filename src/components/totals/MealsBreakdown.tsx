/*
 * Splits the subtotal into meals and add-ons, partly from the summary's amounts and partly from
 * sums over the cart's lines. The plan decides the order and the pricing: its own kind of meal
 * leads, the other kind follows. The amount of the ready meals is used twice, for their own row
 * and for correcting the add-ons total, so both have to come from the same lines.
 */
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import type { CartItemModel, CartSummary } from '@/state/cart/types';
import {
  calculateAddonsTotal,
  calculateHEAmount,
  calculateRecipeCounts,
  calculateRTCAmount,
  calculateRTCAmountV3,
  isGroceriesTotal,
} from '@/state/totals/amounts';
import type { Breakdown } from './layouts';
import { AddonsTotal, PremiumPicks } from './rows/amountRows';
import { AdditionalServings, BasePlan, RTCPlan } from './rows/mealRows';

/**
 * Takes the fields of the layout flat, because the bill spreads its breakdown into these props.
 */
interface Props extends Breakdown {
  summary: CartSummary;
  lines: readonly CartItemModel[];
  textClasses: string;
  testID: string;
}

/** What the subtotal is made of: meals, then add-ons. */
export function MealsBreakdown({
  plan,
  pricesKitsByServing = false,
  takesReadyMealsOutOfAddons = false,
  summary,
  lines,
  textClasses,
  testID,
}: Props) {
  // Matters only where kits are priced by serving; the other calculations do not take it.
  const province = useAppSelector((state) => state.userReducer.user?.province_code);
  const { heRecipesCount, rtcRecipesCount, rtcServingsCount } = calculateRecipeCounts(lines);
  const heAmount = calculateHEAmount(lines);
  // True when the add-ons total can stand as it came: either the layout does not ask for a
  // correction, or the check against the lines finds that it is the total of the groceries. The
  // check is skipped in the first case.
  const isAsSent = !takesReadyMealsOutOfAddons || isGroceriesTotal(summary.addonsTotal, lines);
  const addons = calculateAddonsTotal(summary.addonsTotal, heAmount, isAsSent);
  const moreServings = summary.incrementalServingsCount;
  const planID = `${testID}-base-plan-cost`;

  // False when there are no ready meals, and then nothing is drawn. Kept apart from the branches
  // below because each puts it in a different place.
  const readyMeals = heRecipesCount > 0 && (
    <BasePlan basePlan="heatneat" amount={heAmount} recipesCount={heRecipesCount} testID={planID} />
  );
  const premiumPicks = (
    <PremiumPicks
      amount={summary.premiumPicksTotal}
      testID={`${testID}-premium-picks-adjustments`}
    />
  );
  // On a ready-meal plan the kit row is drawn even for 0 recipes and is handed the counts. On a
  // kit plan the rows for kits need at least one kit recipe. There, extra servings of 0 drop the
  // adjustment row, while 2, or an absent count, keeps it; an adjustment total of 0 is passed on
  // as undefined.
  const meals =
    plan === 'heatneat' ? (
      <>
        {readyMeals}
        <RTCPlan
          amount={
            pricesKitsByServing ? calculateRTCAmountV3(lines, province) : calculateRTCAmount(lines)
          }
          recipesCount={rtcRecipesCount}
          servingCount={rtcServingsCount}
          testID={planID}
        />
        {premiumPicks}
      </>
    ) : (
      <>
        {rtcRecipesCount > 0 && <BasePlan amount={summary.planTotal} testID={planID} />}
        {rtcRecipesCount > 0 && moreServings !== 0 && (
          <AdditionalServings
            amount={summary.servingAdjustmentsTotal || undefined}
            servingCount={moreServings}
            testID={`${testID}-serving-adjustments`}
          />
        )}
        {premiumPicks}
        {readyMeals}
      </>
    );

  return (
    // Set in behind a rule: these rows are parts of the subtotal, not more to pay.
    <View style={tailwind('border-l-2 border-grey pl-3 mt-1 mb-2 gap-1')}>
      {(rtcRecipesCount > 0 || heRecipesCount > 0) && (
        <View>
          <TitleText text={translate('cartScreen.cart.meals')} classes={`text-sm ${textClasses}`} />
          {meals}
        </View>
      )}
      {addons > 0 && <AddonsTotal amount={addons} testID={`${testID}-addons-total`} />}
    </View>
  );
}
