import { View } from 'react-native';
import { SecondPressShield } from '@/components/frames/SecondPressShield';
import { Loading } from '@/components/kit/overlays/Loading';
import { tailwind } from '@/components/kit/style';
import type { CardProduct } from '@/components/products/card/types';
import { DiscountBanner } from '@/components/weeks/discount/DiscountBanner';
import { useShowDiscountBanner } from '@/components/weeks/discount/useShowDiscountBanner';
import { DeliveryTitle } from '@/components/weeks/orders/DeliveryTitle';
import { productOfCartLine, productOfOrderLine } from '@/components/weeks/orders/orderProducts';
import { UpcomingDeliveryCarousel } from '@/components/weeks/orders/UpcomingDeliveryCarousel';
import { useArrivalDate } from '@/hooks/delivery';
import { useIsCartFetchingByDate } from '@/hooks/delivery/carts';
import { useAppSelector } from '@/hooks/store';
import { useFriendlyDate } from '@/hooks/timing/useFriendlyDate';
import { CART_STATUS } from '@/state/cart/types';
import { isWeekSkipped } from '@/state/delivery/isWeekSkipped';
import { isEnRoute, ORDERSTATUS } from '@/state/delivery/orderStatus';
import { selectUpcomingOrders } from '@/state/delivery/selectors';
import type { DeliveryDateModel } from '@/state/delivery/weeks/types';
import { getDeliveryStatusFromCart } from '@/state/delivery/weeks/updates';
import { itemsQuantity } from '@/state/products/units';
import { WeekActions } from './WeekActions';

/** The card of one week to come. */
export function UpcomingDeliveryCarouselView({
  deliveryDetails,
}: {
  deliveryDetails: DeliveryDateModel;
}) {
  const { deliveryDate, status, weekStatus } = deliveryDetails;
  const title = useFriendlyDate(useArrivalDate(deliveryDate));
  const { products, isTooSmall } = useContents(deliveryDate);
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
            status={isTooSmall && !isSkipped ? ORDERSTATUS.INCOMPLETE : status}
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
      {/* Dishes and other buttons come to stand where "Unskip" was. */}
      <SecondPressShield key={String(isSkipped)} />
    </View>
  );
}

/**
 * From the cart, else from the order to come: only the carts of weeks that were looked at are held. They
 * tell whether there is enough in the box to be sent, which the list of weeks does not know.
 */
function useContents(date: string): { products: readonly CardProduct[]; isTooSmall: boolean } {
  const cart = useAppSelector((state) => state.cartReducer[date]?.cart);
  const order = useAppSelector((state) =>
    selectUpcomingOrders(state).find(
      ({ delivery_date, status }) => delivery_date === date && !isEnRoute(status),
    ),
  );
  return cart
    ? {
        products: (cart.items ?? []).map((line) => productOfCartLine(line, date)),
        isTooSmall: getDeliveryStatusFromCart(cart) === ORDERSTATUS.INCOMPLETE,
      }
    : {
        products: (order?.line_items ?? []).map((line) => productOfOrderLine(line, date)),
        isTooSmall: order?.status === CART_STATUS.INCOMPLETE,
      };
}
