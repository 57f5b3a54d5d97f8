import { View } from 'react-native';
import { Loading } from '@/components/kit/overlays/Loading';
import { tailwind } from '@/components/kit/style';
import { DiscountBanner } from '@/components/weeks/discount/DiscountBanner';
import { useShowDiscountBanner } from '@/components/weeks/discount/useShowDiscountBanner';
import { DeliveryTitle } from '@/components/weeks/orders/DeliveryTitle';
import { productOfCartLine } from '@/components/weeks/orders/orderProducts';
import { UpcomingDeliveryCarousel } from '@/components/weeks/orders/UpcomingDeliveryCarousel';
import { getUserFriendlyDate } from '@/formatting/dates';
import { useArrivalDate } from '@/hooks/delivery';
import { useIsCartFetchingByDate } from '@/hooks/delivery/carts';
import { useAppSelector } from '@/hooks/store';
import { selectCartLines } from '@/state/cart/selectors';
import { isWeekSkipped } from '@/state/delivery/isWeekSkipped';
import type { DeliveryDateModel } from '@/state/delivery/weeks/types';
import { itemsQuantity } from '@/state/products/units';
import { WeekActions } from './WeekActions';

/** The card of one week to come. */
export function UpcomingDeliveryCarouselView({
  deliveryDetails,
}: {
  deliveryDetails: DeliveryDateModel;
}) {
  const { deliveryDate, status, weekStatus } = deliveryDetails;
  const title = getUserFriendlyDate(useArrivalDate(deliveryDate));
  const lines = useAppSelector((state) => selectCartLines(state, deliveryDate));
  const isCartFetching = useIsCartFetchingByDate(deliveryDate);
  const hasDiscount = useShowDiscountBanner(deliveryDate);
  const isSkipped = isWeekSkipped(status);
  const showProducts = !isSkipped && lines.length > 0;
  return (
    <View testID={`week-${deliveryDate}`} style={tailwind('mt-3 bg-white shadow-sm')}>
      <Loading status={weekStatus} isLoading={isCartFetching} classes="rounded-none">
        <View style={tailwind('p-4')}>
          <DeliveryTitle
            date={title}
            items={showProducts ? itemsQuantity(lines.length) : ''}
            status={status}
          />
          {showProducts ? (
            <UpcomingDeliveryCarousel
              categoryProducts={lines.map((line) => productOfCartLine(line, deliveryDate))}
              deliveryDate={deliveryDate}
            />
          ) : (
            <View style={tailwind('h-3')} />
          )}
          <WeekActions deliveryDate={deliveryDate} title={title} isSkipped={isSkipped} />
        </View>
        {hasDiscount && <DiscountBanner deliveryDate={deliveryDate} />}
      </Loading>
    </View>
  );
}
