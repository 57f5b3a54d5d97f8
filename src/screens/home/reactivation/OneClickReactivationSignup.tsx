import { useEffect } from 'react';
import { View } from 'react-native';

import { CouponSection } from '@/components/coupons/entry/CouponSection';
import { useCouponFunctions } from '@/components/coupons/entry/useCouponFunctions';
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { formatPlanSummaryPrices } from '@/components/plans/summary/formatPlanSummaryPrices';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { fetchCoupon } from '@/state/coupon/actions';
import { CART_TYPES } from '@/state/delivery/cartTypes';
import { isReadyToEatPlan } from '@/state/upsell/constants';
import { selectSelectedPlan } from '@/state/upsell/selectors';
import { replaceTextHTMLEntities } from '@/utilities/html';
import { OneClickReactivationCTAs } from './OneClickReactivationCTAs';
import { OneClickReactivationInfo } from './OneClickReactivationInfo';
import { PlanPictures } from './PlanPictures';

/** The former plan with today's prices, and the coupon that would apply. */
export function OneClickReactivationSignup({
  reactivationCoupon,
}: {
  reactivationCoupon?: string;
}) {
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => state.userReducer.user?.id);
  const name = useAppSelector((state) => state.userReducer.user?.first_name) ?? '';
  const offered = useAppSelector(selectSelectedPlan);
  const coupons = useCouponFunctions();
  const { message } = coupons.latestCouponApplied;
  const isHeatEat = isReadyToEatPlan(offered.code);

  useEffect(() => {
    if (!reactivationCoupon || !userId) return;
    dispatch(fetchCoupon({ code: reactivationCoupon, userId, cartOrigin: CART_TYPES.CURATED }));
  }, [dispatch, reactivationCoupon, userId]);

  return (
    <View style={tailwind('p-4 bg-white rounded-md shadow-sm')}>
      {!!message && (
        <Alert type={TYPES.INFO} desc={replaceTextHTMLEntities(message)} alertStyleClasses="mb-4" />
      )}
      <TitleText
        role="heading"
        text={translate('reactivation.greeting', { name })}
        classes="text-2xl text-center mb-4"
      />
      <OneClickReactivationInfo
        pictures={<PlanPictures planCode={offered.code} isHeatEat={isHeatEat} />}
        planInfo={formatPlanSummaryPrices(offered.plan)}
        planSummary={offered.plan}
        planName={offered.name}
        isFetching={offered.state === STATES.FETCHING}
        isHeatEat={isHeatEat}
        latestCouponApplied={coupons.latestCouponApplied}
        handleOnCouponChangePress={coupons.handleOnCouponChangePress}
      />
      <CouponSection
        {...coupons}
        isReactivation
        enableCouponChange
        isSubscriptionForm
        allowEmptyCoupon
        showCouponToggle={false}
        showCouponDescription={false}
      />
      <OneClickReactivationCTAs />
    </View>
  );
}
