import { View } from 'react-native';

import { Loading } from '@/components/kit/overlays/Loading';
import { SHADOWS, tailwind } from '@/components/kit/style';
import { WeeklyHeader } from '../weeks/WeeklyHeader';
import { useIsWeekFetching } from '@/hooks/delivery';
import type { WeekChoice } from './useWeekChoice';

interface Props {
  week: WeekChoice;
  /** It rests at the upper edge, over what scrolls. */
  isPinned?: boolean;
}

/** The chosen week's date, state and buttons; covered while it is being skipped or taken back. */
export function WeekHeading({ week: { date, view }, isPinned = false }: Props) {
  const isBusy = useIsWeekFetching(date);
  return (
    <View style={[tailwind('flex-row bg-white'), isPinned && SHADOWS.header]}>
      <Loading isLoading={isBusy} loaderSize="small" classes="rounded-none">
        <WeeklyHeader
          selectedDeliveryDate={date}
          stickyEnabled={isPinned}
          showShopAddonsButton={view === 'active'}
        />
      </Loading>
    </View>
  );
}
