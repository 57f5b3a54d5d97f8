import { useFirstDate } from '@/hooks/plan/purchase';
import { weekdayOf } from '@/state/upsell/firstDate';

/** What stands in the date field until another date is pressed there. */
export function useDefaultActivationDate(postalCode?: string, pressed?: string) {
  const { date, missed } = useFirstDate(postalCode, pressed);
  return { userDeliveryDay: date && weekdayOf(date), userDeliveryDate: date, missed };
}
