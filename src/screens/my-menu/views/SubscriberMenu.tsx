import { useRef, type ComponentType } from 'react';

import { getCapText } from '@/components/coupons/boxTexts';
import { DiscountInfo, type DiscountInfoHandle } from '@/components/coupons/DiscountInfo';
import { MainPage } from '@/components/frames/MainPage';
import { useFormattedCouponValue, useOrdersWithCouponDetails } from '@/hooks/coupons';
import type { MyMenuStackParams } from '@/navigation/routes';
import { ActiveWeek } from './ActiveWeek';
import { ArrivingOrders } from './ArrivingOrders';
import { PastOrders } from './PastOrders';
import type { SubscriberView } from './rules';
import { SkippedWeek } from './SkippedWeek';
import { useWeekChoice } from './useWeekChoice';
import type { ViewProps } from './WeekTop';

const VIEWS: Record<SubscriberView, ComponentType<ViewProps>> = {
  active: ActiveWeek,
  skipped: SkippedWeek,
  arriving: ArrivingOrders,
  pastOrders: PastOrders,
};

/** The menu of somebody with a subscription: the view that fits the chosen card of the carousel. */
export function SubscriberMenu({ params }: { params: MyMenuStackParams['MyMenu'] }) {
  const week = useWeekChoice(params);
  const ChosenView = VIEWS[week.view];
  const discountSheet = useRef<DiscountInfoHandle>(null);
  const { currentCoupon } = useOrdersWithCouponDetails(week.date);
  const couponValue = useFormattedCouponValue(currentCoupon);
  return (
    <MainPage testID="my-menu-page" headerVisible={false} isScrollView={false}>
      <ChosenView week={week} openDiscountSheet={() => discountSheet.current?.present()} />
      {/* Beside the views: a skip is taken back in this sheet, and the view changes under it. */}
      <DiscountInfo
        ref={discountSheet}
        deliveryDate={week.date}
        couponValue={couponValue}
        couponCap={getCapText(currentCoupon)}
        isMyMenuPage
      />
    </MainPage>
  );
}
