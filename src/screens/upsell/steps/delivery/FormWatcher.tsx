import { useEffect, useEffectEvent } from 'react';

import type { AddressFormValues } from '@/components/address/types';

interface Props {
  values: AddressFormValues;
  onChange: (values: AddressFormValues) => void;
}

/** Draws nothing. It keeps what stands outside the delivery form in step with its values. */
export function FormWatcher({ values, onChange }: Props) {
  const report = useEffectEvent(onChange);
  useEffect(() => report(values), [values]);
  return null;
}
