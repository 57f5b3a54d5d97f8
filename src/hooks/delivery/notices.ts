import { useEffect } from 'react';
import { getDateWeeksLater } from '@/formatting/weeks';
import type { DeliveryNotice } from '@/services/content';
import { fetchNotices } from '@/state/cms/notices';
import {
  selectDeliveryDatesWithPastOrders,
  type CarouselWeek,
} from '@/state/delivery/carousel/carouselWeeks';
import { isOutage, selectNotices, withNotice } from '@/state/delivery/carousel/notices';
import { getUpdatedDeliveryDate } from '@/state/delivery/dates';
import { findWeek } from '@/state/delivery/weeks/findWeek';
import type { UserModel } from '@/state/user/types';
import { useAppDispatch, useAppSelector } from '../store';

const useProvince = () => useAppSelector((state) => state.userReducer.user?.province_code);

/** Asks for the notices unless they are known. Without them no screen can honour one. */
export function useNotificationMessagingSystem(): void {
  const dispatch = useAppDispatch();
  const areKnown = useAppSelector((state) => selectNotices(state).length > 0);
  useEffect(() => {
    if (!areKnown) dispatch(fetchNotices());
  }, [areKnown, dispatch]);
}

/** The items, each with the notice that concerns its date. */
export function useNotificationSystem<Item extends { deliveryDate: string }>(
  items: readonly Item[] | undefined,
): readonly (Item & DeliveryNotice)[] {
  const notices = useAppSelector(selectNotices);
  const province = useProvince();
  return items?.map((item) => withNotice(item, notices, province)) ?? [];
}

/** The week or order of a date with its notice, if it has one; null for a date that is not listed. */
export function useNotificationForDate(deliveryDate: string | undefined): CarouselWeek | null {
  const week = useAppSelector((state) =>
    findWeek(selectDeliveryDatesWithPastOrders(state), deliveryDate),
  );
  const notices = useAppSelector(selectNotices);
  const province = useProvince();
  return week ? withNotice(week, notices, province) : null;
}

/** An outage concerns everybody; a holiday or a moved date only those who get a box that week. */
export const useShowDateNotificationBanner = ({
  notification,
  isWeekSkipped,
  selectedDeliveryDateChanged,
}: {
  notification?: DeliveryNotice | null;
  isWeekSkipped?: boolean;
  /** Anything, where the delivery of the week was moved. */
  selectedDeliveryDateChanged?: unknown;
}): boolean =>
  isOutage(notification)
    ? !!notification?.message
    : !isWeekSkipped && !!(notification?.message || selectedDeliveryDateChanged);

interface SubscriberDates {
  /** What the carousel draws. */
  updatedDateSelectors: readonly CarouselWeek[];
  /** For a subscriber, only where the delivery of the selected date was moved. */
  newSelectedDeliveryDate?: string;
  deliveryDates: readonly CarouselWeek[];
  /** Position of the selected date; -1 when it is not listed. */
  defaultDateSelection: number;
  notifications: readonly CarouselWeek[];
}

const WEEKS_OF_A_VISITOR = [0, 1, 2, 3];

/** The dates of the weekly menu: a subscriber's own, else four weeks from `firstDate`. */
export function useSubscriberDates(
  user: UserModel | undefined,
  hasActiveSubscription: boolean,
  carouselWeeks: readonly CarouselWeek[],
  selectedDate: string | undefined,
  firstDate: string | undefined,
): SubscriberDates {
  const notifications = useNotificationSystem(carouselWeeks);
  if (!hasActiveSubscription) {
    return {
      notifications,
      updatedDateSelectors: carouselWeeks,
      newSelectedDeliveryDate: selectedDate,
      deliveryDates: WEEKS_OF_A_VISITOR.map((count) => ({
        deliveryDate: getDateWeeksLater(firstDate, count),
      })),
      defaultDateSelection: 0,
    };
  }
  const updatedDateSelectors = getUpdatedDeliveryDate(notifications, user?.carts);
  return {
    notifications,
    updatedDateSelectors,
    newSelectedDeliveryDate: findWeek(updatedDateSelectors, selectedDate)?.newDate,
    deliveryDates: carouselWeeks,
    defaultDateSelection: carouselWeeks.findIndex(
      (week) => !!selectedDate && week.deliveryDate === selectedDate,
    ),
  };
}
