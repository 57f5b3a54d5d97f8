import { useLayoutEffect, useState } from 'react';

import { useSelectedDeliveryDate } from '@/hooks/delivery';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { setDeliveryDate } from '@/state/delivery/actions';
import { selectWeek } from '@/state/delivery/selectors';

/**
 * The date of the order under review. Whoever changes their address here has their record loaded anew,
 * which selects the first week: the page would go on with the bill of another box.
 */
export function useReviewedWeek(): string {
  const dispatch = useAppDispatch();
  const selected = useSelectedDeliveryDate();
  const [reviewed] = useState(selected);
  const isOpen = useAppSelector((state) => selectWeek(state, reviewed) !== undefined);
  useLayoutEffect(() => {
    if (isOpen && selected !== reviewed) dispatch(setDeliveryDate(reviewed));
  }, [dispatch, isOpen, selected, reviewed]);
  return selected;
}
