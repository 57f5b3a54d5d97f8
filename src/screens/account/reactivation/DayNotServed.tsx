import { useOfferedDates } from '@/components/address/date/useOfferedDates';
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { useFirstDate } from '@/hooks/plan/purchase';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { isAsWished } from '@/state/upsell/firstDate';

/** Says so when a first box can't come to the customer's address on the day that they want. */
export function DayNotServed() {
  const postalCode = useAppSelector((state) => state.userReducer.address?.postalCode);
  const { isNotServed } = useOfferedDates(postalCode);
  const first = useFirstDate();
  if (first.isGuess || isAsWished(first)) return null;
  const whereServed = first.isDropped
    ? 'deliveryAddress.dates.closed'
    : 'deliveryDateSelectorModal.chooseDeliveryDate';
  const whereNone = isNotServed ? 'signUpSteps.notServed' : 'deliveryAddress.dates.none';
  return (
    <Alert
      type={TYPES.WARN}
      desc={translate(first.date ? whereServed : whereNone)}
      numberOfLines={0}
    />
  );
}
