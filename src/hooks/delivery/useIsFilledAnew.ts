import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { setNewsRead } from '@/state/delivery/actions';
import { isFilledAnew } from '@/state/delivery/weeks/filledAnew';
import { isFlexSubscriber } from '@/state/delivery/subscriber';
import { isOpen, selectWeekState } from '@/state/delivery/weekState';
import { useAppDispatch, useAppSelector } from '../store';

/**
 * Whether to say that the service has filled the box of a week anew: a skip was taken back, or the plan is
 * another one. That holds until the person leaves the page that says it.
 */
export function useIsFilledAnew(date: string): boolean {
  const dispatch = useAppDispatch();
  const isNews = useAppSelector(
    (state) =>
      // The weeks that are held until the next record may go away unread, with another day of delivery.
      !state.userReducer.isOutdated &&
      // Without a subscription, the week of the menu has no box.
      isFlexSubscriber(state.userReducer.user) &&
      isFilledAnew(state.deliveryReducer.weeksFilledAnew, date) &&
      isOpen(selectWeekState(state, date)),
  );
  useFocusEffect(
    useCallback(
      () => (isNews ? () => void dispatch(setNewsRead(date)) : undefined),
      [date, dispatch, isNews],
    ),
  );
  return isNews;
}
