import { useRef, useState } from 'react';
import { useForm } from 'react-final-form';

import { useCurrentAddress } from '@/hooks/user';
import { PROVINCE_LIST_NAME } from '@/state/location/provinces';
import { plain } from '@/state/user/address';
import type { AddressModel } from '@/state/user/types';
import type { AddressDefaults, AddressFormValues } from '../types';
import type { ParsedAddress } from './parsedAddress';

const nameOf = ({ street, city }: AddressModel): string => `${plain(street)}, ${plain(city)}`;

/** Writes what belongs to a street that was chosen into the fields below it. */
export function useChosenPlace(first: AddressDefaults, checkPlace: (postalCode?: string) => void) {
  const form = useForm<AddressFormValues>();
  const stored = useCurrentAddress();
  const [hasPlace, setHasPlace] = useState(false);
  const chosen = useRef<string>(undefined);
  /** The apartment that was left at each street. It comes back with the street. */
  const units = useRef(new Map<string, string | undefined>());

  const unitAt = (street: string, home: AddressModel): string | undefined => {
    const { unit } = form.getState().values;
    units.current.set(chosen.current ?? nameOf(first), unit);
    if (units.current.has(street)) return units.current.get(street);
    // One that was typed before any street was chosen belongs to this one.
    const isTypedFirst = !chosen.current && unit !== first.unit;
    return isTypedFirst && !home.street ? unit : home.unit;
  };

  const takePlace = ({ addressName, addressData }: ParsedAddress) => {
    // What another place lacks is emptied: the old town's postal code must not go with the new street.
    const known =
      [first, stored].find(
        (home) =>
          plain(addressName) === plain(home?.street) &&
          plain(addressData.city ?? home?.city) === plain(home?.city),
      ) ?? {};
    const street = nameOf({ street: addressName, city: addressData.city ?? known.city });
    const postalCode = addressData.postalCode ?? known.postalCode;
    const unit = unitAt(street, known);
    chosen.current = street;
    checkPlace(postalCode);
    setHasPlace(true);
    form.batch(() => {
      form.change('unit', unit);
      form.change('city', addressData.city ?? known.city);
      form.change('province', addressData.province ?? PROVINCE_LIST_NAME[known.provinceCode ?? '']);
      form.change('postalCode', postalCode);
    });
  };

  return { hasPlace, takePlace };
}
