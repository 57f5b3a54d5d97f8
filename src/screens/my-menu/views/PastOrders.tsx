/*
 * Shows the list of past orders, or a skeleton in its place while an empty list is being fetched
 * again.
 */
import { View } from 'react-native';

import { MyMenuScreenSkeleton } from '../placeholders/MyMenuScreenSkeleton';
import { tailwind } from '@/components/kit/style';
import { PastOrdersList } from '@/components/weeks/orders/PastOrdersList';
import { useAppSelector } from '@/hooks/store';
import { STATES } from '@/state/contract';
import { WeekScroll } from './WeekScroll';
import type { ViewProps } from './WeekTop';

/** The boxes that have been delivered. */
export function PastOrders(view: ViewProps) {
  // Both conditions are needed: a list with orders stays in view during a fetch, and one that was
  // never read is left to the list component.
  const isLookingAgain = useAppSelector(
    ({ deliveryReducer: { pastOrders } }) =>
      pastOrders?.orders?.length === 0 && pastOrders.state === STATES.FETCHING,
  );
  return isLookingAgain ? (
    <View style={tailwind('flex-1 px-4 pt-2')}>
      <MyMenuScreenSkeleton showPastOrders />
    </View>
  ) : (
    <WeekScroll {...view}>
      <PastOrdersList isMyMenuScreen />
    </WeekScroll>
  );
}
