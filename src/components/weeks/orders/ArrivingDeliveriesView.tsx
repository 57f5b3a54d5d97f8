/*
 * Lists orders as cards, each with an invoice button, the order's number and its dishes in one of
 * two carousels. The list settles for all cards alike whether dates show and which carousel is
 * used; each card then works out its own arrival text. Dividers stand only between cards, and
 * order_id is the key, so it has to be unique in the list.
 */
import { Fragment } from 'react';
import { View } from 'react-native';
import { Divider } from '@/components/kit/layout/Divider';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { useGetNewDeliveryDate } from '@/hooks/delivery';
import { useFriendlyDate } from '@/hooks/timing/useFriendlyDate';
import translate from '@/i18n';
import type { OrderModel } from '@/state/delivery/orders';
import { DeliveryCarousel } from './DeliveryCarousel';
import { InvoiceButton } from './InvoiceButton';
import { productOfOrderLine } from './orderProducts';
import { UpcomingDeliveryCarousel } from './UpcomingDeliveryCarousel';

interface Props {
  /**
   * Drawn in the order given. An empty or absent list draws nothing.
   */
  arrivingDeliveries?: readonly OrderModel[];
  /** Says of each order when it comes. A single one under the header of its week needs no date. */
  showDates?: boolean;
  /** The dishes stand in one row, where the page is about something else. */
  isCompact?: boolean;
}

/** The orders that are on their way. */
export const ArrivingDeliveriesView = ({
  arrivingDeliveries = [],
  showDates,
  isCompact = false,
}: Props) =>
  arrivingDeliveries.map((order, index) => (
    <Fragment key={order.order_id}>
      {index > 0 && <Divider />}
      <ArrivingDeliveryCard
        order={order}
        showDate={showDates ?? arrivingDeliveries.length > 1}
        isCompact={isCompact}
      />
    </Fragment>
  ));

interface CardProps {
  order: OrderModel;
  /**
   * Takes showDates as given, even false. When that is left out, two orders make it true and a
   * single one false.
   */
  showDate: boolean;
  isCompact: boolean;
}

/**
 * A component of its own because the arrival text needs hooks: called straight in the map, their
 * number would change with the length of the list.
 */
function ArrivingDeliveryCard({ order, showDate, isCompact }: CardProps) {
  // Without line_items the list is empty, and the compact row then draws nothing below the
  // heading.
  const { delivery_date: date, order_id: orderId, line_items: lines = [] } = order;
  const number = translate('deliveryScreen.arrivingDeliveryCard.order', { orderId });
  // The looked-up day feeds this text alone. Products and carousels get the order's own
  // delivery_date, so a moved delivery changes what is announced and not the day its dishes are
  // tied to.
  const arrival = useFriendlyDate(useGetNewDeliveryDate(date));
  return (
    <View testID="arriving-delivery" style={tailwind('px-4 pt-3 bg-white')}>
      <View style={tailwind('min-h-11 flex-row items-center gap-3')}>
        <InvoiceButton order={number} invoiceURL={order.invoice_uri} textClasses="font-bold" />
        <View style={tailwind('flex-1 items-end')}>
          <BaseText text={number} classes="text-sm text-right" />
          {showDate && (
            <BaseText
              text={`${translate('deliveryScreen.arrivingDeliveries')} · ${arrival}`}
              classes="text-grey-dark text-right"
            />
          )}
        </View>
      </View>
      {isCompact ? (
        <DeliveryCarousel data={lines} deliveryDate={date} />
      ) : (
        <UpcomingDeliveryCarousel
          categoryProducts={lines.map((line) => productOfOrderLine(line, date))}
          deliveryDate={date}
        />
      )}
    </View>
  );
}
