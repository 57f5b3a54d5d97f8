import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { setNewsRead } from '@/state/delivery/actions';
import { isFilledAnew } from '@/state/delivery/weeks/filledAnew';
import { isFlexSubscriber } from '@/state/delivery/subscriber';
import { isOpen, selectWeekState } from '@/state/delivery/weekState';
import { useAppDispatch, useAppSelector } from '../store';

/** Gives how to stop waiting. */
type WhenSeen = (onSeen: () => void) => (() => void) | undefined;

const atOnce: WhenSeen = (onSeen) => {
  onSeen();
  return undefined;
};

/**
 * Whether to say that the service has filled the box of a week anew: a skip was taken back, or the plan is
 * another one. That holds until the person has seen it and leaves the page. What is not in sight at once tells
 * by `whenSeen` when it is; it has to stay the same function.
 */
export function useIsFilledAnew(date: string, whenSeen: WhenSeen = atOnce): boolean {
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
    useCallback(() => {
      if (!isNews) return undefined;
      let wasSeen = false;
      const stop = whenSeen(() => (wasSeen = true));
      return () => {
        stop?.();
        if (wasSeen) dispatch(setNewsRead(date));
      };
    }, [date, dispatch, isNews, whenSeen]),
  );
  return isNews;
}
