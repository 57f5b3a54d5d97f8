import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { selectAvailableDeliveryDates } from '@/components/address/date/deliveryDates';
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { fetchAvailableInitialCycles } from '@/state/user/actions';
import { firstCycleOn } from '@/state/user/cycles';

/** Says so when we no longer come to the customer's address on their weekday. */
export function DayNotServed({ weekday }: { weekday: string }) {
  const dispatch = useAppDispatch();
  const postalCode = useAppSelector((state) => state.userReducer.address?.postalCode);
  const cycles = useAppSelector(selectAvailableDeliveryDates);

  // An address that was typed and then given up leaves its own dates behind.
  useFocusEffect(
    useCallback(() => {
      if (postalCode) dispatch(fetchAvailableInitialCycles(postalCode));
    }, [dispatch, postalCode]),
  );

  if (cycles.length === 0 || firstCycleOn(weekday, cycles)) return null;
  return (
    <Alert type={TYPES.WARN} desc={translate('deliveryDateSelectorModal.chooseDeliveryDate')} />
  );
}
