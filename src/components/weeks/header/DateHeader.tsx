import { View } from 'react-native';
import { tailwind } from '@/components/kit/style';
import {
  useCartCutoffDate,
  useIsWeekSkipped,
  useSelectedDeliveryDate,
  useWeekAction,
  useWeekDeliveryStatus,
} from '@/hooks/delivery';
import { isWeekSkipped } from '@/state/delivery/isWeekSkipped';
import { BackChevron } from './BackChevron';
import { DateSection } from './DateSection';

interface Props {
  classes?: string;
  /** Where the delivery of the selected week was moved to. */
  newSelectedDeliveryDate?: string;
}

/** The selected week beside a way back, for the pages on which its box is filled. */
export function DateHeader({ classes = '', newSelectedDeliveryDate = '' }: Props) {
  const date = useSelectedDeliveryDate();
  const isSkipped = useIsWeekSkipped(date);
  const weekStatus = useWeekAction(date);
  const orderStatus = useWeekDeliveryStatus(date);
  const { cutoffDate } = useCartCutoffDate();
  // After a skip or unskip the week knows it before the orders have been read again.
  const isOrderBehind = isWeekSkipped(orderStatus) !== isSkipped;
  return (
    <View style={tailwind(`flex-row items-center px-4 py-2 ${classes}`)}>
      <BackChevron />
      <View style={tailwind('flex-1')}>
        <DateSection
          selectedDate={date}
          selectedDeliveryDate={date}
          newSelectedDeliveryDate={newSelectedDeliveryDate}
          weekSkipped={isSkipped}
          cutoffDate={cutoffDate}
          deliveryStatus={isOrderBehind ? weekStatus : orderStatus}
        />
      </View>
    </View>
  );
}
