import { useEffect, useEffectEvent } from 'react';

import type { AddressFormValues } from '@/components/address/types';
import { useAppDispatch } from '@/hooks/store';
import { setDeliveryDay } from '@/state/user/actions';

interface Props {
  values: AddressFormValues;
  isSaving: boolean;
  onChange: (values: AddressFormValues) => void;
}

/** Draws nothing. It keeps what stands outside the delivery form in step with its values. */
export function FormWatcher({ values, isSaving, onChange }: Props) {
  const dispatch = useAppDispatch();

  const report = useEffectEvent(onChange);
  useEffect(() => report(values), [values]);

  // The date field begins with the slice's date, so that is where one waits for the way back.
  // Saving loads the dates anew, which can move the field: the date that was sent stays.
  const deliveryDay = isSaving ? undefined : values.deliveryDay;
  useEffect(() => {
    if (deliveryDay) dispatch(setDeliveryDay(deliveryDay));
  }, [dispatch, deliveryDay]);

  return null;
}
