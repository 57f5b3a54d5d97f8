/*
 * Draws what the first box costs, from the selected plan in the props and the coupon in use.
 * Without a plan it draws only a placeholder. Otherwise `formatPlanSummaryPrices` supplies the
 * serving, delivery and discount amounts, and the total is taken directly from the plan's pricing.
 * While prices or an offer are awaited, the rows keep their labels but hide their amounts. If
 * reading the prices failed, the amounts stay and `StalePrices` is added below them.
 */
import Utensils from 'lucide-react-native/icons/utensils';
import { useContext, type ReactNode } from 'react';
import { View } from 'react-native';

import { CouponSection } from '@/components/coupons/entry/CouponSection';
import { PageCheckContext } from '@/components/coupons/entry/useCheckBeforeBuying';
import { useCouponFunctions } from '@/components/coupons/entry/useCouponFunctions';
import { Divider } from '@/components/kit/layout/Divider';
import { InfoTooltip } from '@/components/kit/overlays/InfoTooltip';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { hasLongTexts } from '@/i18n/language';
import { STATES } from '@/state/contract';
import { couponForPlan } from '@/state/coupon/eligibility';
import { selectIsOfferAwaited } from '@/state/coupon/selectors';
import { isReadyToEatPlan } from '@/state/upsell/constants';
import type { PlanModel, SelectedPlan } from '@/state/upsell/types';
import { capitalizeFirstLetter } from '@/state/user/address';
import { formatPlanSummaryPrices } from './formatPlanSummaryPrices';
import { StalePrices } from './StalePrices';
import { SummaryCard, type SummaryCardProps } from './SummaryCard';
import { SummaryDetailPriceRow } from './SummaryDetailPriceRow';
import { SummaryHeader } from './SummaryHeader';
import { useMinBasketThresholdFromCart } from './useMinBasketThresholdFromCart';

/**
 * `classes` styles the placeholder as well as the card, but `setSectionPosition` is called only
 * once the card itself is laid out.
 */
interface Props extends SummaryCardProps {
  /**
   * An object without a `plan`, such as `{}`, counts as no plan, whatever its `state` says.
   */
  selectedPlan?: SelectedPlan;
  /** Of the link to edit. */
  textClasses?: string;
  /** A picture that fills a strip across the card. */
  headerImage?: ReactNode;
  /** Also hides the title and the plan's size. */
  hidePlanName?: boolean;
  /**
   * Without it the header has no edit link. It has no effect when `hidePlanName` is set, because
   * the header is then left out.
   */
  onEditPress?: () => void;
  enableCouponChange?: boolean;
}

/** The price of the first box. */
export function PlanSummaryCard({
  selectedPlan,
  classes = '',
  textClasses,
  headerImage,
  hidePlanName = false,
  onEditPress,
  enableCouponChange = false,
  setSectionPosition,
}: Props) {
  const coupons = useCouponFunctions();
  // A formatted text such as "$65.00", used only in the explanation of the delivery fee.
  const min = useMinBasketThresholdFromCart();
  const isOfferAwaited = useAppSelector(selectIsOfferAwaited);
  // Either wait makes the amounts out of date: the plan's prices are being read, or an offer that
  // may change them is still to come. Both must hide the old numbers.
  const isLoading = selectedPlan?.state === STATES.FETCHING || isOfferAwaited;
  // May be missing, hence `pageCheck?.price` below. The view that takes this ref has
  // `collapsable={false}`, because Android may otherwise flatten a plain wrapper away and leave
  // nothing to measure.
  const pageCheck = useContext(PageCheckContext);
  // This return must stay below the hooks, since React needs the same hooks in the same order on
  // every render.
  if (!selectedPlan?.plan) {
    return (
      <Busy style={tailwind(classes)}>
        <BoxSkeleton height={420} />
      </Busy>
    );
  }

  const { plan, name, planTitle, state } = selectedPlan;
  // For a plan of 6 servings at $59.94 with $11.99 off, the rows show $9.99 struck through beside
  // $7.99, and a discount of -$11.99. A discount of 0 removes its row even while loading, because
  // the row tests for that before it looks at `isLoading`.
  const prices = formatPlanSummaryPrices(plan);
  // The offer as it was applied, whether or not it suits this plan. It is kept apart from `coupon`
  // because the note about other plans needs its code.
  const offer = coupons.latestCouponApplied;
  // The offer only if it counts for this plan. When it is falsy, the note about other plans
  // appears. It is passed to `CouponSection` after the spread of `coupons`, so that it replaces
  // the unfiltered value.
  const coupon = couponForPlan(offer, selectedPlan.code);
  // Delivery amounts may be numbers or texts, so the fee goes through `Number` before it is
  // compared: both 0 and "0.00" leave out the tooltip, as there is no fee to explain.
  return (
    <SummaryCard testID="plan-summary" classes={classes} setSectionPosition={setSectionPosition}>
      {!hidePlanName && (
        <>
          <SummaryHeader
            title={translate('upsellScreen.plan.summary.title')}
            editText={translate('paymentForm.edit')}
            onEditPress={onEditPress}
            textClasses={textClasses}
          />
          <PlanName name={name || planTitle || ''} plan={plan} />
        </>
      )}
      {!!headerImage && <View style={tailwind('h-30 -mx-4 overflow-hidden')}>{headerImage}</View>}
      <SummaryDetailPriceRow
        text={translate('upsellScreen.plan.summary.priceServing')}
        price={prices.servingPrice}
        discountedPrice={prices.discountedServingPrice}
        isDiscounted={prices.hasServingDiscount}
        isLoading={isLoading}
      />
      {/* From here down to the total there is room on every phone. */}
      <View ref={pageCheck?.price} collapsable={false}>
        <SummaryDetailPriceRow
          text={translate('upsellScreen.plan.summary.delivery')}
          price={prices.baseShipping}
          discountedPrice={prices.discountedShipping}
          isDiscounted={prices.hasShippingDiscount}
          priceType="delivery"
          isLoading={isLoading}
          icons={
            Number(prices.discountedShipping) !== 0 && (
              <InfoTooltip
                description={translate('tooltip.upsell.deliveryFee.description', { min })}
              />
            )
          }
        />
      </View>
      <SummaryDetailPriceRow
        text={translate('upsellScreen.plan.summary.discount')}
        price={prices.totalPricingDiscount}
        showNegativePrice
        priceClasses="text-red-500"
        isLoading={isLoading}
      />
      {!coupon && (
        <BaseText
          text={translate('upsellScreen.plan.summary.otherPlansOffer', { code: offer.code ?? '' })}
          classes="text-sm"
        />
      )}
      <CouponSection
        {...coupons}
        latestCouponApplied={coupon}
        // The last check may belong to another form. Don't show its error here.
        coupon={undefined}
        isSubscriptionForm
        planCode={selectedPlan.code}
        allowEmptyCoupon
        enableCouponChange={enableCouponChange}
      />
      <Divider />
      <SummaryDetailPriceRow
        text={translate('upsellScreen.plan.summary.firstBoxTotal')}
        price={plan.pricing.totalCost}
        textClasses={`font-bold ${hasLongTexts ? 'text-base' : 'text-lg'}`}
        priceClasses="font-bold text-lg"
        isLoading={isLoading}
      />
      {state === STATES.ERROR && <StalePrices />}
    </SummaryCard>
  );
}

function PlanName({ name, plan }: { name: string; plan: PlanModel }) {
  // A plan with 3 recipes and 2 servings gives "3 meals for 2 people per week". The counts and the
  // translated pieces alternate, so their order here is the word order on the screen.
  const forPeople = [
    plan.numberOfRecipes,
    translate('upsellScreen.plan.summary.numberMealsPerWeek_1'),
    plan.numberOfServings,
    translate('upsellScreen.plan.summary.numberMealsPerWeek_2'),
  ].join(' ');
  // A ready-to-eat plan is described by its meals alone, such as "6 meals per week", without a
  // number of people.
  const size = isReadyToEatPlan(plan.planTag)
    ? translate('upsellScreen.plan.summary.numberMealsPerWeek_3', {
        mealsPerWeek: plan.numberOfRecipes ?? '',
      })
    : forPeople;
  // The size is left out when the number of recipes is missing or 0. The `!!` matters: a bare 0
  // would be rendered as text outside a text component, which React Native does not allow.
  return (
    <View style={tailwind('gap-1')}>
      <View style={tailwind('flex-row items-center gap-2')}>
        <Utensils size={22} color={getColor('teal')} />
        <TitleText text={withCapitals(name)} classes="flex-1 text-base" />
      </View>
      {!!plan.numberOfRecipes && <BaseText text={size} classes="text-sm text-grey-dark" />}
    </View>
  );
}

/** Capitalizes by words, because `text-transform` would write "Prêt-À-Manger". */
const withCapitals = (name = '') => name.split(' ').map(capitalizeFirstLetter).join(' ');
