/*
 * Lays out an offered plan: pictures beside its name and size, then three price rows and the
 * coupon toggle. It keeps no state and works out no price: the parent passes the prices in
 * planInfo, and one loading flag governs all three rows. The size line comes from sizeOf, which
 * reads the plan itself.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { ToggleCoupon } from '@/components/coupons/entry/ToggleCoupon';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import type { PlanSummaryPrices } from '@/components/plans/summary/formatPlanSummaryPrices';
import { SummaryDetailPriceRow } from '@/components/plans/summary/SummaryDetailPriceRow';
import translate from '@/i18n';
import type { CouponModel } from '@/state/coupon/types';
import type { PlanModel } from '@/state/upsell/types';

interface Props {
  /** They stand beside the plan's name. */
  pictures: ReactNode;
  /**
   * Passed on to the rows unchanged. Discounted amounts come with flags of their own, and the
   * total has neither.
   */
  planInfo: PlanSummaryPrices;
  /**
   * Read for the size line only. While it is undefined that line is empty, but the price rows are
   * drawn all the same.
   */
  planSummary?: PlanModel;
  /**
   * Without a name its line is left out, not drawn empty.
   */
  planName?: string;
  /** It is the one that the customer had, and no substitute for it. */
  isFormerPlan: boolean;
  /**
   * Reaches every price row, so the serving price, the delivery and the total load together.
   */
  isFetching: boolean;
  isHeatEat: boolean;
  /**
   * Goes to the toggle only. It changes no amount here, as a discount must already be in planInfo.
   */
  latestCouponApplied?: CouponModel;
  handleOnCouponChangePress: () => void;
}

/** The plan that is offered, and what its first box costs. */
export function OneClickReactivationInfo({
  pictures,
  planInfo,
  planSummary,
  planName,
  isFormerPlan,
  isFetching,
  isHeatEat,
  latestCouponApplied,
  handleOnCouponChangePress,
}: Props) {
  // Spread into each row first, so that the rows cannot differ in their loading state or in how
  // they treat the reactivation discount.
  const row = { isLoading: isFetching, isReactivationDiscount: true };
  return (
    <View style={tailwind('gap-1')}>
      <View style={tailwind('flex-row items-center gap-4 mb-3')}>
        {pictures}
        <View style={tailwind('flex-1')}>
          {isFormerPlan && (
            <TitleText text={translate('reactivation.reactivatePlan')} classes="text-base mb-2" />
          )}
          {!!planName && (
            <BaseText text={translate('reactivation.planName', { planName })} classes="text-sm" />
          )}
          <BaseText text={sizeOf(planSummary, isHeatEat)} classes="text-sm text-grey-dark" />
        </View>
      </View>
      <SummaryDetailPriceRow
        {...row}
        text={translate('reactivation.plan.summary.priceServing')}
        price={planInfo.servingPrice}
        discountedPrice={planInfo.discountedServingPrice}
        isDiscounted={planInfo.hasServingDiscount}
      />
      <SummaryDetailPriceRow
        {...row}
        text={translate('upsellScreen.plan.summary.delivery')}
        price={planInfo.baseShipping}
        discountedPrice={planInfo.discountedShipping}
        isDiscounted={planInfo.hasShippingDiscount}
        priceType="delivery"
      />
      <SummaryDetailPriceRow
        {...row}
        text={translate('upsellScreen.plan.summary.firstBoxTotal')}
        price={planInfo.pricing?.totalCost}
        textClasses="text-base font-bold"
        priceClasses="text-base font-bold"
      />
      <ToggleCoupon
        latestCouponApplied={latestCouponApplied}
        handleOnCouponChangePress={handleOnCouponChangePress}
      />
    </View>
  );
}

/**
 * Gives an empty text when there is no plan or its number of recipes is 0. A ready-to-eat plan
 * names its meals alone, as in "6 meals per week" for 6 recipes.
 */
function sizeOf(plan: PlanModel | undefined, isHeatEat: boolean): string {
  // The empty object lets a missing plan be taken apart without an error; both numbers are then
  // undefined.
  const { numberOfRecipes, numberOfServings } = plan ?? {};
  if (!numberOfRecipes) return '';
  if (isHeatEat) return translate('reactivation.mealsPerWeek', { numberOfRecipes });
  // Other plans need both numbers, each followed by its own translated words: 2 recipes with 4
  // servings become "2", words, "4", words, with a space between the parts.
  return [
    numberOfRecipes,
    translate('reactivation.summary.numberMealsPerWeek_1'),
    numberOfServings,
    translate('reactivation.summary.numberMealsPerWeek_2'),
  ].join(' ');
}
