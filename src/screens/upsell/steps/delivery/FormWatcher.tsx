import { useEffect, useEffectEvent } from 'react';

import type { AddressFormValues } from '@/components/address/types';
import { useAppDispatch } from '@/hooks/store';
import { clearUserError, setDeliveryDay } from '@/state/user/actions';

interface Props {
  values: AddressFormValues;
  /** The user slice holds the refusal of a postal code. */
  isRefused: boolean;
  isSaving: boolean;
  onChange: (values: AddressFormValues) => void;
}

/** Draws nothing. It keeps what stands outside the delivery form in step with its values. */
export function FormWatcher({ values, isRefused, isSaving, onChange }: Props) {
  const dispatch = useAppDispatch();

  const report = useEffectEvent(onChange);
  useEffect(() => report(values), [values]);

  // The date field begins with the slice's date, so that is where one waits for the way back.
  // Saving loads the dates anew, which can move the field: the date that was sent stays.
  const deliveryDay = isSaving ? undefined : values.deliveryDay;
  useEffect(() => {
    if (deliveryDay) dispatch(setDeliveryDay(deliveryDay));
  }, [dispatch, deliveryDay]);

  // Such a refusal is about the place where the app is used, not about this address.
  const isForeign = isRefused && !values.postalCode;
  useEffect(() => {
    if (isForeign) dispatch(clearUserError());
  }, [dispatch, isForeign]);

  return null;
}
