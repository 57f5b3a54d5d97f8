import { useRef, useState } from 'react';
import { useForm } from 'react-final-form';

import { useCurrentAddress } from '@/hooks/user';
import { PROVINCE_LIST_NAME } from '@/state/location/provinces';
import { bare, plain } from '@/state/user/address';
import type { AddressModel } from '@/state/user/types';
import type { AddressDefaults, AddressFormValues } from '../types';
import { isValidPostalCode, plainPostalCode } from '../validation';
import type { ParsedAddress } from './parsedAddress';

const nameOf = ({ street, city }: AddressModel): string => `${plain(street)}, ${plain(city)}`;

/** Of a house that it doesn't know, the vendor names half the postal code at most. */
const completed = (named?: string, known?: string): string | undefined =>
  !isValidPostalCode(named) && bare(known).startsWith(bare(named)) ? known : named;

/** Writes what belongs to a street that was chosen into the fields below it. */
export function useChosenPlace(
  first: AddressDefaults,
  isDeliveryAddress: boolean,
  checkPlace: (postalCode?: string) => void,
) {
  const form = useForm<AddressFormValues>();
  const stored = useCurrentAddress();
  // A delivery form may also begin with what was typed into it before.
  const home = isDeliveryAddress ? stored : first;
  const [chosen, setChosen] = useState<'home' | 'other'>();
  /** The apartment at the stored street, as it was last left there, and the typed one at all others. */
  const units = useRef<{ home?: string; other?: string }>({});
  /** The postal code of the street that was chosen last. */
  const lastCode = useRef<string>(undefined);

  const unitAt = (street: 'home' | 'other'): string | undefined => {
    const { unit } = form.getState().values;
    const last = chosen ?? (home?.street && nameOf(first) === nameOf(home) ? 'home' : 'other');
    // Until the stored street is left, its number is the record's, which may come late.
    const numbers = () => ({ home: home?.unit, ...units.current });
    if (unit && unit !== numbers().home) units.current.other = unit;
    units.current[last] = unit;
    return numbers()[street];
  };

  const takePlace = ({ addressName, addressData }: ParsedAddress) => {
    // What another place lacks is emptied: the old town's postal code must not go with the new street.
    const isHere = (place?: AddressModel) =>
      plain(addressName) === plain(place?.street) &&
      plain(addressData.city ?? place?.city) === plain(place?.city);
    const known = [first, stored].find(isHere) ?? {};
    const own = completed(addressData.postalCode, known.postalCode);
    const held = plainPostalCode(form.getState().values.postalCode);
    // One that came with the street before is no part of this address.
    const isTyped = bare(held) !== bare(lastCode.current ?? (first.street && first.postalCode));
    const postalCode = own && isTyped ? completed(own, held) : own;
    lastCode.current = own;
    const street = isHere(home) ? 'home' : 'other';
    const unit = unitAt(street);
    checkPlace(postalCode);
    setChosen(street);
    form.batch(() => {
      form.change('unit', unit);
      form.change('city', addressData.city ?? known.city);
      form.change('province', addressData.province ?? PROVINCE_LIST_NAME[known.provinceCode ?? '']);
      form.change('postalCode', postalCode);
    });
  };

  return { hasPlace: !!chosen, takePlace };
}
