import { useEffect, useEffectEvent } from 'react';

import type { AddressFormValues } from '@/components/address/types';

interface Props {
  values: AddressFormValues;
  onChange: (values: AddressFormValues) => void;
}

/** Renders nothing. It passes the values of the delivery form on to the parts outside of it. */
export function FormWatcher({ values, onChange }: Props) {
  const report = useEffectEvent(onChange);
  useEffect(() => report(values), [values]);
  return null;
}
