import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { useSelectedDeliveryDate, useUserDeliveryDates, useWeekState } from '@/hooks/delivery';
import { useAppDispatch, useAppSelector, useAppStore } from '@/hooks/store';
import type { MyMenuStackParams } from '@/navigation/routes';
import { SCREENS } from '@/navigation/screens';
import { fetchPastOrders, setDeliveryDate } from '@/state/delivery/actions';
import { selectDeliveryDatesWithPastOrders } from '@/state/delivery/carousel/carouselWeeks';
import { selectDeliveryDate } from '@/state/delivery/selectors';
import { findWeek } from '@/state/delivery/weeks/findWeek';
import { hasLeft, selectWeekState } from '@/state/delivery/weekState';
import { updateSelectedWeekNumber, updateSelectedWeekNumberToDefault } from '@/state/user/actions';
import { cardOf, PAST_ORDERS_INDEX, viewOf, weeksBefore } from './rules';

/** The action that says which of the customer's weeks, counted from 0, the menu shows. */
export const showWeekNumber = (weeksAhead: number) =>
  weeksAhead === 0 ? updateSelectedWeekNumberToDefault() : updateSelectedWeekNumber(weeksAhead);

/** A look at an order or at the past ones. It leaves the selected week alone. */
interface Detour {
  /** Of the card that was pressed, if one was. */
  index?: number;
  /** Empty for the past orders. */
  date: string;
}

/** Which card of a subscriber's carousel is chosen, and what the menu shows for it. */
export function useWeekChoice(params: MyMenuStackParams['MyMenu']) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const userId = useAppSelector((state) => state.userReducer.user?.id);
  const entries = useAppSelector(selectDeliveryDatesWithPastOrders);
  const weeks = useUserDeliveryDates();
  const selectedDate = useSelectedDeliveryDate();
  const isInSight = useIsFocused();
  const [detour, setDetour] = useState<Detour>();
  const showsPastOrders = detour?.index === PAST_ORDERS_INDEX;
  const isOrderThere = hasLeft(useWeekState(detour?.date));

  const [lastDate, setLastDate] = useState(selectedDate);
  if (lastDate !== selectedDate) {
    setLastDate(selectedDate);
    // After its cut-off another week is selected. A box that is being looked at stays all the same: the next
    // one would take its place, with its own "Skip" under the finger.
    const hasClosed = isInSight && !findWeek(weeks, lastDate);
    const seen = showsPastOrders || isOrderThere ? detour : { date: lastDate };
    setDetour(hasClosed ? seen : undefined);
  }

  // It reads the store when a card is pressed, so the cards keep theirs from week to week.
  function choose(index: number, date: string) {
    const cards = selectDeliveryDatesWithPastOrders(getState());
    const from = selectDeliveryDate(getState()) ?? '';
    if (index === PAST_ORDERS_INDEX || hasLeft(selectWeekState(getState(), date))) {
      setDetour({ index, date });
      if (index === PAST_ORDERS_INDEX && userId) dispatch(fetchPastOrders({ userId }));
      return;
    }
    setDetour(undefined);
    dispatch(showWeekNumber(weeksBefore(cards, index)));
    if (date !== from) dispatch(setDeliveryDate(date, SCREENS.delivery));
  }

  // Other screens open the menu at a date, or with null at the selected week.
  const follow = useEffectEvent(
    ({ arrivingDeliveryDate, selectedBoxIndex }: NonNullable<typeof params>) => {
      const date = arrivingDeliveryDate ?? entries[selectedBoxIndex ?? -1]?.deliveryDate ?? '';
      const index = cardOf(entries, date, selectedBoxIndex);
      if (index > PAST_ORDERS_INDEX) choose(index, date);
      else setDetour(undefined);
    },
  );
  useEffect(() => {
    if (params) follow(params);
  }, [params]);

  // The remembered week may have been delivered since, or have been another customer's.
  const firstDate = weeks[0]?.deliveryDate;
  const isWeekGone = !findWeek(weeks, selectedDate);
  useEffect(() => {
    if (isWeekGone && firstDate) dispatch(setDeliveryDate(firstDate, SCREENS.delivery));
  }, [dispatch, firstDate, isWeekGone]);

  const date = detour && isOrderThere ? detour.date : selectedDate;
  const state = useWeekState(date);
  return {
    entries,
    /** That of the order on its way, else that of the selected week. */
    date,
    index: showsPastOrders ? PAST_ORDERS_INDEX : cardOf(entries, date, detour?.index),
    view: viewOf(state, showsPastOrders),
    choose,
  };
}

export type WeekChoice = ReturnType<typeof useWeekChoice>;
