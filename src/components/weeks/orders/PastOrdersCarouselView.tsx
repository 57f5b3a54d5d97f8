/*
 * Draws one past order as a card: a title with the date, the number of items and the status, then
 * the products, then the link to the invoice. The order comes in as a prop, while the state given
 * to Loading is read from the store.
 */
import { View } from 'react-native';
import { Loading } from '@/components/kit/overlays/Loading';
import { tailwind } from '@/components/kit/style';
import { useAppSelector } from '@/hooks/store';
import { useFriendlyDate } from '@/hooks/timing/useFriendlyDate';
import translate from '@/i18n';
import type { OrderModel } from '@/state/delivery/orders';
import { ORDERSTATUS } from '@/state/delivery/orderStatus';
import { DeliveryCarousel } from './DeliveryCarousel';
import { DeliveryTitle } from './DeliveryTitle';
import { InvoiceButton } from './InvoiceButton';

/** The card of one past order. */
export function PastOrdersCarouselView({ orderDetails: order }: { orderDetails: OrderModel }) {
  // This is the state of the request for the whole history, so all cards on the screen change
  // together. It is undefined while the store has no past orders.
  const request = useAppSelector((state) => state.deliveryReducer.pastOrders?.state);
  const date = useFriendlyDate(order.delivery_date);
  // A count on the order wins, even a 0, since ?? passes over only null and undefined. With no
  // count and three lines the title gets 3, with neither it gets 0.
  const count = order.line_item_count ?? order.line_items?.length ?? 0;
  return (
    <View testID="past-order" style={tailwind('mt-3 bg-white shadow-sm')}>
      <Loading status={request} classes="rounded-none">
        <View style={tailwind('px-4 pt-4 pb-2')}>
          <DeliveryTitle
            date={date}
            items={translate('deliveryScreen.quantitySuffix', { count })}
            status={order.status}
          />
          <View style={tailwind('mt-2')}>
            <DeliveryCarousel data={order.line_items ?? []} deliveryDate={order.delivery_date} />
          </View>
          {order.status !== ORDERSTATUS.REFUNDED && (
            <InvoiceButton order={date} invoiceURL={order.invoice_uri} classes="self-start -mt-4" />
          )}
        </View>
      </Loading>
    </View>
  );
}
