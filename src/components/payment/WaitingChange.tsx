/*
 * Tells the customer which address and phone number are waiting for a card, or draws nothing when
 * no change is pending. The pending change is split into parts, joined again into one line and put
 * into a translated sentence below an info notice.
 */
import { View } from 'react-native';

import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';
import { formatAddress, formatAddressToCamelCase, withUnit } from '@/state/user/address';
import { usePendingProfileUpdate } from './usePendingProfileUpdate';

/** Stands above every form for a card, and tells what else the card will confirm. */
export function WaitingChange() {
  const change = usePendingProfileUpdate();
  if (!change) return null;
  const { street, unit, city, provinceCode, postalCode } = formatAddressToCamelCase(
    change.addressFormatted,
  );
  // The phone number goes in as the last part, so the sentence needs just the one `address` value.
  const address = formatAddress(
    withUnit(street, unit),
    city,
    provinceCode,
    postalCode,
    change.userFormatted.phone,
  );
  return (
    <View style={tailwind('gap-3 mb-3')}>
      <Alert
        type={TYPES.INFO}
        desc={translate('addressValidation.enterCCInfo')}
        numberOfLines={0}
      />
      <BaseText classes="text-sm" text={translate('paymentForm.changeWaits', { address })} />
    </View>
  );
}
