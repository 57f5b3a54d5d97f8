/*
 * Gathers the offer for a former subscriber from the store and hands it to the plan details, the
 * coupon form and the buttons. The offered plan leads: its code decides which coupon counts and
 * whether the ready-to-eat look is used. A code passed as a prop is requested in an effect, and
 * its result is read back from the store. Until both plan and coupon have settled, a blank alert
 * keeps the room of the coupon's message.
 */
import { useEffect } from 'react';
import { View } from 'react-native';

import { RequestedCouponForm } from '@/components/coupons/entry/RequestedCouponForm';
import { useCouponFunctions } from '@/components/coupons/entry/useCouponFunctions';
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { ChangeShield } from '@/components/kit/overlays/ChangeShield';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { PricesFailure, useHavePricesFailed } from '@/components/plans/selection/PricesFailure';
import { OwnPlanGone } from '@/components/plans/subscribing/OwnPlanGone';
import { formatPlanSummaryPrices } from '@/components/plans/summary/formatPlanSummaryPrices';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useLatch } from '@/hooks/timing/useLatch';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { fetchCoupon } from '@/state/coupon/actions';
import { couponForPlan } from '@/state/coupon/eligibility';
import {
  selectIsCouponAwaited,
  selectIsCouponEntered,
  selectIsOfferAwaited,
} from '@/state/coupon/selectors';
import { CART_TYPES } from '@/state/delivery/cartTypes';
import { isReadyToEatPlan } from '@/state/upsell/constants';
import { selectOwnPlan } from '@/state/upsell/ownPlan';
import { replaceTextHTMLEntities } from '@/utilities/html';
import { isSameId } from '@/utilities/text';
import { KeptRoom } from '@/components/kit/placeholders/KeptRoom';
import { OneClickReactivationCTAs } from './OneClickReactivationCTAs';
import { OneClickReactivationInfo } from './OneClickReactivationInfo';
import { PlanPictures } from './PlanPictures';

/** The former plan with today's prices, and the coupon that would apply. */
export function OneClickReactivationSignup({
  reactivationCoupon,
}: {
  /**
   * Fetched only when the user is known and no code has been entered.
   */
  reactivationCoupon?: string;
}) {
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => state.userReducer.user?.id);
  // An empty text keeps the greeting on screen while the user is still unknown.
  const name = useAppSelector((state) => state.userReducer.user?.first_name) ?? '';
  const offered = useAppSelector(selectOwnPlan);
  // Tells the former plan from a substitute by its id. As long as no plan is offered, the offer
  // counts as the former one.
  const formerPlanId = useAppSelector(
    (state) => state.upsellReducer.pastSubscriptionInfo?.product?.id,
  );
  // Puts the failure notice in place of the plan details only. The greeting, the coupon form and
  // the buttons stay.
  const havePricesFailed = useHavePricesFailed();
  // One set of functions serves the toggle, the form and the shield, so that they agree on whether
  // the form is open.
  const coupons = useCouponFunctions();
  // When this is true the effect below leaves the code from the prop alone.
  const hasOwnCode = useAppSelector(selectIsCouponEntered);
  // The message, the plan details and the shield use this coupon instead of the latest one, so a
  // coupon that does not apply to the offered plan is not named beside it.
  const coupon = couponForPlan(coupons.latestCouponApplied, offered.code);
  const isHeatEat = isReadyToEatPlan(offered.code);
  // The offer mostly comes with a coupon, whose message must not push the buttons from under a finger.
  // Until then the coupon is the one that guests are offered.
  const isCouponAwaited = useAppSelector(selectIsCouponAwaited);
  // Keeps the price rows loading even when the plan is there: a full price would otherwise show
  // first and then drop with the discount.
  const isOfferAwaited = useAppSelector(selectIsOfferAwaited);
  // Needs both answers. Were the plan enough, the room above the greeting would close and open
  // again when the coupon's message came.
  const isSettled = useLatch(offered.state !== STATES.FETCHING && !isCouponAwaited);

  // Runs again when the user id arrives, so a code that was passed before the user had loaded is
  // still requested.
  useEffect(() => {
    if (!reactivationCoupon || !userId || hasOwnCode) return;
    // Nothing waits for the answer here: the selectors above pick it up from the store.
    dispatch(fetchCoupon({ code: reactivationCoupon, userId, cartOrigin: CART_TYPES.CURATED }));
  }, [dispatch, reactivationCoupon, userId, hasOwnCode]);

  return (
    <View style={tailwind('p-4 bg-white rounded-md shadow-sm')}>
      {isSettled && !!coupon?.message && (
        <Alert
          type={TYPES.INFO}
          desc={replaceTextHTMLEntities(coupon.message)}
          alertStyleClasses="mb-4"
        />
      )}
      {!isSettled && (
        <View style={tailwind('mb-4')}>
          <KeptRoom>
            <Alert type={TYPES.INFO} desc={' \n '} />
          </KeptRoom>
        </View>
      )}
      <TitleText
        role="heading"
        text={translate('reactivation.greeting', { name })}
        classes="text-2xl text-center mb-4"
      />
      <OwnPlanGone classes="mb-4" />
      {havePricesFailed ? (
        <PricesFailure />
      ) : (
        <OneClickReactivationInfo
          pictures={<PlanPictures planCode={offered.code} isHeatEat={isHeatEat} />}
          planInfo={formatPlanSummaryPrices(offered.plan)}
          planSummary={offered.plan}
          planName={offered.name}
          isFormerPlan={!offered.plan || isSameId(offered.plan.id, formerPlanId)}
          isFetching={offered.state === STATES.FETCHING || isOfferAwaited}
          isHeatEat={isHeatEat}
          latestCouponApplied={coupon}
          handleOnCouponChangePress={coupons.handleOnCouponChangePress}
        />
      )}
      <RequestedCouponForm coupons={coupons} />
      <OneClickReactivationCTAs />
      {/* They move when the form closes, and with the words of another coupon. */}
      <ChangeShield subject="" state={`${coupons.showCouponForm} ${coupon?.code}`} />
    </View>
  );
}
