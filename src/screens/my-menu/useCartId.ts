import { useSelectedDeliveryDate } from '@/hooks/delivery';
import { useAppSelector } from '@/hooks/store';
import { selectCartIdByDeliveryDate } from '@/state/cart/selectors';

/** Absent until the box of the selected week has been read. */
export function useCartId() {
  const date = useSelectedDeliveryDate();
  return useAppSelector((state) => selectCartIdByDeliveryDate(state, date));
}
