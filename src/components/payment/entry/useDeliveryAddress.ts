import { useAppSelector } from '@/hooks/store';
import type { BillingAddress } from '@/services/payment';
import { formatAddressToCamelCase } from '@/state/user/address';
import { usePendingProfileUpdate } from '../usePendingProfileUpdate';

/** Where boxes go once the card is saved, as a billing address. Nothing while a part is missing. */
export function useDeliveryAddress(): BillingAddress | undefined {
  const stored = useAppSelector((state) => state.userReducer.address);
  const pending = usePendingProfileUpdate();
  const address = pending ? formatAddressToCamelCase(pending.addressFormatted) : stored;
  const { street, unit = '', city, provinceCode, postalCode, countryCode } = address ?? {};
  if (!street || !city || !provinceCode || !postalCode || !countryCode) return undefined;
  return {
    line1: street,
    line2: unit,
    city,
    state: provinceCode,
    postalCode,
    country: countryCode,
  };
}
