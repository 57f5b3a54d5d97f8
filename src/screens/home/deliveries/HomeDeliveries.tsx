/*
 * Lists the coming deliveries under a heading, joining the calendar entries with the orders into
 * rows. The status of the orders and the number of rows together choose between skeleton, rows,
 * failure and an empty notice. Two local hooks serve the rows and the retry buttons: one tells
 * whether a row's order is being read again, the other starts a new reading. Drawing is split in
 * two, with the first rows at once and the others when the app is ready.
 */
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import { View } from 'react-native';

import { PressableDebounce } from '@/components/kit/buttons/PressableDebounce';
import { DeliveryTruck } from '@/components/kit/drawings/DeliveryTruck';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { ChangeShield } from '@/components/kit/overlays/ChangeShield';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { NOTICE_COLORS } from '@/components/weeks/colors';
import { useNotificationSystem } from '@/hooks/delivery/notices';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { useReloadUser } from '@/hooks/useReloadUser';
import { useLatch } from '@/hooks/timing/useLatch';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { selectWasAsked } from '@/state/coupon/offers';
import { fetchUpcomingDeliveries } from '@/state/delivery/actions';
import { selectDeliveryDatesWithPastOrders } from '@/state/delivery/carousel/carouselWeeks';
import { isOutage } from '@/state/delivery/carousel/notices';
import { getUpdatedDeliveryDate } from '@/state/delivery/dates';
import { isEnRoute } from '@/state/delivery/orderStatus';
import { selectUpcomingOrders } from '@/state/delivery/selectors';
import { HomeDeliveriesSkeleton } from '../placeholders/HomeDeliveriesSkeleton';
import { selectOrdersStatus } from '../selectors';
import { HomeDeliveryRow } from './HomeDeliveryRow';
import { rowsOf, type DeliveryRow } from './rows';
import { useAppReady } from './useAppReady';

interface Props {
  areOffersKnown: boolean;
  openDiscountBottomSheet: (date: string) => void;
}

/** These are drawn at once, and the others when the app has a free moment. */
const ROWS_IN_SIGHT = 2;

/** The customer's coming deliveries, one row each. */
export function HomeDeliveries({ areOffersKnown, openDiscountBottomSheet }: Props) {
  const isReady = useAppReady({ timeout: 3_000 });
  // The same entries feed the rows and the colour of the heading, so an outage shows in both.
  const entries = useNotificationSystem(useAppSelector(selectDeliveryDatesWithPastOrders));
  const carts = useAppSelector((state) => state.userReducer.user?.carts);
  const orders = useAppSelector(selectUpcomingOrders);
  const ordersStatus = useAppSelector(selectOrdersStatus);
  const isOutdated = useIsOutdated();
  const retry = useRetry();

  const rows = rowsOf(getUpdatedDeliveryDate(entries, carts), orders);
  // With five rows the first two are drawn and a skeleton stands below them until the app is
  // ready. Two rows or fewer are complete from the start.
  const drawn = isReady ? rows : rows.slice(0, ROWS_IN_SIGHT);
  const hasRows = rows.length > 0;
  // After another delivery day, a box on its way is all that is left of the old ones.
  const areWeeksAwaited =
    ordersStatus === 'awaited' && rows.every(({ order }) => isEnRoute(order.status));
  // One entry with an outage is enough to colour the heading.
  const color = entries.some(isOutage) ? NOTICE_COLORS.ink : getColor('black');

  // A failure with rows on the page keeps them and puts a small retry into the heading; without
  // rows it takes their place. With no rows at all the test for boxes on their way is true of the
  // empty list, so an awaited status alone brings the skeleton. The empty notice is reached just
  // when the orders are neither awaited nor failed.
  return (
    <View testID="home-deliveries">
      <View style={tailwind('flex-row items-center justify-between gap-3 px-4 pt-5')}>
        <TitleText
          role="heading"
          text={translate('bottomTab.deliveryTabTitle')}
          classes="text-xl"
          styles={{ color }}
        />
        {hasRows && ordersStatus === 'failed' && <NotUpToDate onRetry={retry} />}
      </View>
      {!hasRows && areWeeksAwaited ? (
        <HomeDeliveriesSkeleton />
      ) : hasRows ? (
        <View style={tailwind('gap-2 bg-grey-light')}>
          {drawn.map((row, index) => (
            <HomeDeliveryRow
              key={keyOf(row, rows)}
              {...row}
              index={index}
              isOutdated={isOutdated(row)}
              areOffersKnown={areOffersKnown}
              openDiscountBottomSheet={openDiscountBottomSheet}
            />
          ))}
          {(drawn.length < rows.length || areWeeksAwaited) && <HomeDeliveriesSkeleton />}
        </View>
      ) : ordersStatus === 'failed' ? (
        <View>
          <LoadFailure title={translate('deliveryScreen.ordersFailed')} onRetry={retry} />
        </View>
      ) : (
        <NoDeliveries />
      )}
      {/* The rows appear under the finger that pressed "Try again", and move up once a box has arrived. */}
      <ChangeShield subject="" state={rows.map(({ order }) => order.delivery_date).join()} />
    </View>
  );
}

/** By date, as an unskip can give a week another order. Two boxes may arrive on one day. */
function keyOf(row: DeliveryRow, rows: readonly DeliveryRow[]): string {
  // Two boxes on one date get the endings -0 and -1. The position is found by identity, so the row
  // must be an element of the list itself: a copy would give -1. The drawn rows are a slice of
  // that list, which keeps the same objects.
  const date = row.order.delivery_date;
  return `${date}-${rows.filter(({ order }) => order.delivery_date === date).indexOf(row)}`;
}

/** The orders alone where that will do: a new record would select the first week again. */
function useRetry(): () => void {
  // The store is read at the press and not subscribed to, so the retry sees the current user and
  // causes no rendering of its own.
  const { dispatch, getState } = useAppStore();
  const reloadUser = useReloadUser();
  return () => {
    const userId = getState().userReducer.user?.id;
    // Without a user id there is nobody to fetch orders for, so the whole user is loaded again.
    if (!userId || !selectWasAsked(getState())) reloadUser();
    else dispatch(fetchUpcomingDeliveries({ userId }));
  };
}

/** The reading at a start mostly confirms what was saved, so it covers nothing. Later ones do. */
function useIsOutdated(): (row: DeliveryRow) => boolean {
  const isReading = useAppSelector(
    (state) => state.deliveryReducer.upcomingDeliveries?.state === STATES.FETCHING,
  );
  // The input is false during a reading, so the result below can be true just because the latch
  // has kept a true from before it.
  const wasRead = useLatch(useAppSelector(selectWasAsked) && !isReading);
  // The order's own state is checked as well, so a reading covers the rows it concerns and leaves
  // the others usable.
  return ({ order }) => isReading && wasRead && order.state === STATES.FETCHING;
}

/**
 * The padding enlarges the area to press, and the equal negative margin takes the height back, so
 * the heading does not grow.
 */
const NotUpToDate = ({ onRetry }: { onRetry: () => void }) => (
  <PressableDebounce
    aria-label={`${translate('homeScreen.notUpToDate')}. ${translate('failure.tryAgain')}`}
    onPress={onRetry}
    style={tailwind('flex-row flex-shrink items-center gap-1.5 py-3 -my-3')}
  >
    <TitleText text={translate('homeScreen.notUpToDate')} classes="flex-shrink text-xs text-teal" />
    <RefreshCw size={16} color={getColor('teal')} />
  </PressableDebounce>
);

const NoDeliveries = () => (
  <View style={tailwind('items-center gap-3 px-8 py-8')}>
    <DeliveryTruck />
    <BaseText text={translate('homeScreen.noDeliveries')} classes="text-sm text-center" />
  </View>
);
