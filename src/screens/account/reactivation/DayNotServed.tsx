import { useOfferedDates } from '@/components/address/date/useOfferedDates';
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { firstCycleOn } from '@/state/user/cycles';

/** Says so when we no longer come to the customer's address on their weekday. */
export function DayNotServed({ weekday }: { weekday: string }) {
  const postalCode = useAppSelector((state) => state.userReducer.address?.postalCode);
  const { cycles } = useOfferedDates(postalCode);
  if (cycles.length === 0 || firstCycleOn(weekday, cycles)) return null;
  return (
    <Alert type={TYPES.WARN} desc={translate('deliveryDateSelectorModal.chooseDeliveryDate')} />
  );
}
