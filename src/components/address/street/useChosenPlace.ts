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
export function useChosenPlace(
  first: AddressDefaults,
  isDeliveryAddress: boolean,
  checkPlace: (postalCode?: string) => void,
) {
  const form = useForm<AddressFormValues>();
  const stored = useCurrentAddress();
  const [hasPlace, setHasPlace] = useState(false);
  // A delivery form may also begin with what was typed into it before.
  const home = isDeliveryAddress ? stored : first;
  const isAtHome = useRef<boolean>(undefined);
  /** The apartment at the stored street, as it was last left there. */
  const left = useRef<Pick<AddressModel, 'unit'>>(undefined);
  /** A typed apartment goes on to whatever other street is chosen. */
  const typedUnit = useRef<string>(undefined);

  const unitAt = (isHome: boolean): string | undefined => {
    const { unit } = form.getState().values;
    const wasHome = isAtHome.current ?? (!!home?.street && nameOf(first) === nameOf(home));
    const isTyped = !wasHome || (!!unit && unit !== (left.current ?? home)?.unit);
    if (isTyped) typedUnit.current = unit;
    if (wasHome) left.current = { unit };
    isAtHome.current = isHome;
    return isHome ? (left.current ?? home)?.unit : typedUnit.current;
  };

  const takePlace = ({ addressName, addressData }: ParsedAddress) => {
    // What another place lacks is emptied: the old town's postal code must not go with the new street.
    const isHere = (place?: AddressModel) =>
      plain(addressName) === plain(place?.street) &&
      plain(addressData.city ?? place?.city) === plain(place?.city);
    const known = [first, stored].find(isHere) ?? {};
    const postalCode = addressData.postalCode ?? known.postalCode;
    const unit = unitAt(isHere(home));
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
