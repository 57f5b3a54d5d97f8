import { nonBreaking } from '@/formatting/nonBreaking';
import translate from '@/i18n';
import { getHoursAndMinutes } from '@/state/delivery/getHoursAndMinutes';
import { useAppSelector } from '../store';
import { useFriendlyDate } from '../timing/useFriendlyDate';
import { useGetNewDeliveryDate, useIsShopNow } from '.';

/** "Order for Tomorrow". A delivery that was moved goes by the day on which it arrives. */
export function useOrderTitle(date: string) {
  const deliveryDate = useFriendlyDate(useGetNewDeliveryDate(date));
  const minutes = useAppSelector((state) => state.userReducer.user?.delivery_window_minutes);
  const when = useIsShopNow()
    ? translate('cartScreen.cart.now', { time: getHoursAndMinutes(minutes) })
    : nonBreaking(deliveryDate);
  return { title: `${translate('cartScreen.cart.title')} ${when}`, deliveryDate };
}
