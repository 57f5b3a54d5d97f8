/*
 * Renders a heading for each month and a row for each of its weeks. It holds no state and passes
 * on the dates and the request state; the rows look up the rest by date. An empty or missing list
 * draws nothing.
 */
import { View } from 'react-native';
import { TitleText } from '@/components/kit/text/TitleText';
import { asHeading } from '@/formatting/asHeading';
import type { FutureMonth } from '@/state/delivery/weeks/futureDeliveries';
import { FutureDeliveriesListItem } from './FutureDeliveriesListItem';

/** The weeks to come, month by month. There are never more than a dozen. */
export const FutureDeliveriesList = ({
  futureDeliveries = [],
}: {
  /**
   * Titles serve as keys, so no two months may share one. Within a month the index is added to the
   * date, which keeps keys apart even if a date came twice.
   */
  futureDeliveries?: readonly FutureMonth[];
}) =>
  futureDeliveries.map(({ title, data }) => (
    <View key={title}>
      <FutureDeliveriesListSectionHeader text={title} />
      {data.map(({ deliveryDate, newDate, state }, index) => (
        <FutureDeliveriesListItem
          key={`${deliveryDate}${index}`}
          deliveryDate={deliveryDate}
          newDate={newDate}
          state={state}
        />
      ))}
    </View>
  ));

const FutureDeliveriesListSectionHeader = ({ text = '' }: { text?: string }) => (
  <TitleText
    text={asHeading(text)}
    role="heading"
    classes="pt-6 pb-2 text-xl text-teal text-center"
  />
);
