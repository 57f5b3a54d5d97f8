import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';
import type { PendingProfileUpdate } from '@/state/payment/pendingProfileUpdate';
import { formatAddress, formatAddressToCamelCase, withUnit } from '@/state/user/address';

/** Tells customers who have not come from the address form what else their card will confirm. */
export function WaitingChange({ change }: { change?: PendingProfileUpdate | null }) {
  if (!change) return null;
  const { street, unit, city, provinceCode, postalCode } = formatAddressToCamelCase(
    change.addressFormatted,
  );
  const address = formatAddress(
    withUnit(street, unit),
    city,
    provinceCode,
    postalCode,
    change.userFormatted.phone,
  );
  return (
    <BaseText classes="text-sm mb-3" text={translate('paymentForm.changeWaits', { address })} />
  );
}
