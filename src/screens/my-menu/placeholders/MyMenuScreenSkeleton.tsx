/*
 * Chooses one of three placeholder layouts from boolean props. The flags are tested in a fixed
 * order, past orders, scheduled loader, main page, and the first that is set returns its layout.
 * The outermost element of each layout carries the test id.
 */
import { View } from 'react-native';

import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { DateSectionSkelton } from './DateSectionSkelton';
import { DateSkeleton } from '@/components/weeks/header/DateSkeleton';
import { L2SelectionScreenSkeleton } from './L2SelectionScreenSkeleton';
import { tailwind } from '@/components/kit/style';

interface Props {
  /** The first of these that is set decides; without any nothing is drawn. */
  showPastOrders?: boolean;
  isScheduledLoader?: boolean;
  isMainPage?: boolean;
  testID?: string;
}

/** Stands for the menu of a week. */
export function MyMenuScreenSkeleton({
  showPastOrders = false,
  isScheduledLoader = false,
  isMainPage = false,
  testID = '',
}: Props) {
  // An id from the caller wins; a falsy one falls back to the general id.
  const props = { testID: testID || 'my-menu-screen-skeleton' };
  if (showPastOrders) {
    return (
      <Busy {...props} style={tailwind('flex-1 justify-evenly')}>
        <Dates />
        <PastOrders />
        <PastOrders />
      </Busy>
    );
  }
  if (isScheduledLoader) {
    return (
      <Busy {...props}>
        <View style={ROW}>
          <BoxSkeleton width={200} height={50} />
          <BoxSkeleton width={50} height={30} borderRadius={15} />
        </View>
        <View style={ROW}>
          <BoxSkeleton width="48%" height={50} />
          <BoxSkeleton width="48%" height={50} />
        </View>
      </Busy>
    );
  }
  if (!isMainPage) return null;
  // A plain View, unlike the two layouts above, because DateSectionSkelton and
  // L2SelectionScreenSkeleton each bring a Busy of their own.
  return (
    <View {...props}>
      <Dates />
      <DateSectionSkelton />
      <L2SelectionScreenSkeleton isLargeSkeleton />
    </View>
  );
}

/**
 * The four words serve only as React keys. The negative margin of the row cancels the outer
 * margins of the first and last date, so they line up with the edges.
 */
const Dates = () => (
  <View style={tailwind('flex-row -mx-1 mb-3')}>
    {['first', 'second', 'third', 'fourth'].map((date) => (
      <DateSkeleton key={date} classes="flex-1 mx-1" />
    ))}
  </View>
);

const PastOrders = () => (
  <View style={tailwind('mb-4')}>
    <BoxSkeleton width={120} height={30} classes="mb-3" />
    <View style={ROW}>
      <BoxSkeleton width={100} height={30} />
      <BoxSkeleton width={100} height={30} />
    </View>
    <View style={ROW}>
      <BoxSkeleton width="48%" />
      <BoxSkeleton width="48%" />
    </View>
    <BoxSkeleton width={100} height={30} />
  </View>
);

const ROW = tailwind('w-full flex-row items-center justify-between mb-3');
