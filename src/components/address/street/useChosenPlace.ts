import { useRef, useState } from 'react';
import { useForm } from 'react-final-form';

import { PROVINCE_LIST_NAME } from '@/state/location/provinces';
import { plain } from '@/state/user/address';
import type { AddressDefaults, AddressFormValues } from '../types';
import type { ParsedAddress } from './parsedAddress';

/** Writes what belongs to a street that was chosen into the fields below it. */
export function useChosenPlace(stored: AddressDefaults, checkPlace: (postalCode?: string) => void) {
  const form = useForm<AddressFormValues>();
  const [hasPlace, setHasPlace] = useState(false);
  const hasStoredUnitLeft = useRef(false);

  // One that was typed since belongs to the new street. The stored one comes back with its own.
  const unitFor = (isStored: boolean): string | undefined => {
    const { unit } = form.getState().values;
    if (isStored) return hasStoredUnitLeft.current && !unit ? stored.unit : unit;
    if (!unit || unit !== stored.unit) return unit;
    hasStoredUnitLeft.current = true;
    return undefined;
  };

  const takePlace = ({ addressName, addressData }: ParsedAddress) => {
    const isStored =
      plain(addressName) === plain(stored.street) &&
      plain(addressData.city ?? stored.city) === plain(stored.city);
    // What another place lacks is emptied: the old town's postal code must not go with the new street.
    const known = isStored ? stored : {};
    const postalCode = addressData.postalCode ?? known.postalCode;
    checkPlace(postalCode);
    setHasPlace(true);
    form.batch(() => {
      form.change('unit', unitFor(isStored));
      form.change('city', addressData.city ?? known.city);
      form.change('province', addressData.province ?? PROVINCE_LIST_NAME[known.provinceCode ?? '']);
      form.change('postalCode', postalCode);
    });
  };

  return { hasPlace, takePlace };
}
