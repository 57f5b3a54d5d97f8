import { useRef, type ComponentType } from 'react';
import { View } from 'react-native';

import { getCapText } from '@/components/coupons/boxTexts';
import { DiscountInfo, type DiscountInfoHandle } from '@/components/coupons/DiscountInfo';
import { MainPage } from '@/components/frames/MainPage';
import { TIME_TO_SEE } from '@/components/kit/buttons/restOfPress';
import { ChangeShield } from '@/components/kit/overlays/ChangeShield';
import { tailwind } from '@/components/kit/style';
import { useFormattedCouponValue, useOrdersWithCouponDetails } from '@/hooks/coupons';
import { useIsWeekSkipped } from '@/hooks/delivery';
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
  const isSkipped = useIsWeekSkipped(week.date);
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
      {/* "Unskip" comes to where "Cart" was. The row of weeks stays free for whoever skips several. */}
      <View style={tailwind('absolute inset-0 top-28 z-30')} pointerEvents="box-none">
        <ChangeShield subject={week.date} state={isSkipped} duration={TIME_TO_SEE} />
      </View>
    </MainPage>
  );
}
