import { View } from 'react-native';
import { Loading } from '@/components/kit/overlays/Loading';
import { tailwind } from '@/components/kit/style';
import type { CardProduct } from '@/components/products/card/types';
import { DiscountBanner } from '@/components/weeks/discount/DiscountBanner';
import { useShowDiscountBanner } from '@/components/weeks/discount/useShowDiscountBanner';
import { DeliveryTitle } from '@/components/weeks/orders/DeliveryTitle';
import { productOfCartLine, productOfOrderLine } from '@/components/weeks/orders/orderProducts';
import { UpcomingDeliveryCarousel } from '@/components/weeks/orders/UpcomingDeliveryCarousel';
import { getUserFriendlyDate } from '@/formatting/dates';
import { useArrivalDate } from '@/hooks/delivery';
import { useIsCartFetchingByDate } from '@/hooks/delivery/carts';
import { useAppSelector } from '@/hooks/store';
import { isWeekSkipped } from '@/state/delivery/isWeekSkipped';
import { isEnRoute } from '@/state/delivery/orderStatus';
import { selectUpcomingOrders } from '@/state/delivery/selectors';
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
  const products = useProducts(deliveryDate);
  const isCartFetching = useIsCartFetchingByDate(deliveryDate);
  const hasDiscount = useShowDiscountBanner(deliveryDate);
  const isSkipped = isWeekSkipped(status);
  const showProducts = !isSkipped && products.length > 0;
  return (
    <View testID={`week-${deliveryDate}`} style={tailwind('mt-3 bg-white shadow-sm')}>
      <Loading status={weekStatus} isLoading={isCartFetching} classes="rounded-none">
        <View style={tailwind('p-4')}>
          <DeliveryTitle
            date={title}
            items={showProducts ? itemsQuantity(products.length) : ''}
            status={status}
          />
          {showProducts ? (
            <UpcomingDeliveryCarousel categoryProducts={products} deliveryDate={deliveryDate} />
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

/** From the cart, else from the order to come: only the carts of weeks that were looked at are held. */
function useProducts(date: string): readonly CardProduct[] {
  const cart = useAppSelector((state) => state.cartReducer[date]?.cart);
  const order = useAppSelector((state) =>
    selectUpcomingOrders(state).find(
      ({ delivery_date, status }) => delivery_date === date && !isEnRoute(status),
    ),
  );
  return cart
    ? (cart.items ?? []).map((line) => productOfCartLine(line, date))
    : (order?.line_items ?? []).map((line) => productOfOrderLine(line, date));
}
