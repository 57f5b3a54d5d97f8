import { View } from 'react-native';
import { tailwind } from '@/components/kit/style';
import {
  useDeliveryDetails,
  useGetNewDeliveryDate,
  useSelectedDeliveryDate,
  useWeekState,
} from '@/hooks/delivery';
import { BackChevron } from './BackChevron';
import { DateSection } from '@/components/weeks/header/DateSection';

/** The selected week beside a way back, for the pages on which its box is filled. */
export function DateHeader({ classes = '' }: { classes?: string }) {
  const date = useSelectedDeliveryDate();
  return (
    <View style={tailwind(`flex-row items-center px-4 py-2 ${classes}`)}>
      <BackChevron />
      <View style={tailwind('flex-1')}>
        <DateSection
          date={useGetNewDeliveryDate(date)}
          state={useWeekState(date)}
          cutoffDate={useDeliveryDetails().userFriendlyCutoff}
        />
      </View>
    </View>
  );
}
