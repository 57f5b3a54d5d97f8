import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { setNewsRead } from '@/state/delivery/actions';
import { selectWeek } from '@/state/delivery/selectors';
import { isOpen, selectWeekState } from '@/state/delivery/weekState';
import { useAppDispatch, useAppSelector } from '../store';

/**
 * Whether to say that the service has filled the box of a week anew, after a skip was taken back. That holds
 * until the person leaves the page that says it.
 */
export function useIsFilledAnew(date: string): boolean {
  const dispatch = useAppDispatch();
  const isNews = useAppSelector(
    (state) => !!selectWeek(state, date)?.isFilledAnew && isOpen(selectWeekState(state, date)),
  );
  useFocusEffect(
    useCallback(
      () => (isNews ? () => void dispatch(setNewsRead(date)) : undefined),
      [date, dispatch, isNews],
    ),
  );
  return isNews;
}
