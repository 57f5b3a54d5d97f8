import { useContext, type ReactNode } from 'react';
import { View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { TextItemSkeleton } from '@/components/kit/placeholders/TextItemSkeleton';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { tWithComponent } from '@/components/kit/text/tWithComponent';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { formatAddress, withUnit } from '@/state/user/address';

/** The card on file: its holder, its last digits and its billing address. */
export function ExistingPaymentDetails() {
  const card = useAppSelector((state) => state.paymentReducer.paymentInfo);
  const stored = useAppSelector((state) => state.userReducer.billingAddress);
  const size = useContext(DeviceInfoContext).hasActiveZoomText ? 'text-sm' : 'text-base';
  if (!card?.last4digits) return null;

  // The provider has null for what it was not told, as with most cards from a wallet.
  const own = card.billing_address;
  const address = stored
    ? formatAddress(
        withUnit(stored.line1, stored.line2),
        stored.city,
        stored.state,
        stored.postalCode,
      )
    : formatAddress(
        own?.address_line1 ?? '',
        own?.address_city ?? '',
        own?.address_state ?? '',
        own?.address_postalCode || own?.address_zip || '',
      );
  const expired = translate('paymentForm.cardExpired');
  const notAvailable = translate('paymentForm.notAvailable');

  return (
    <View>
      <Line label={translate('paymentForm.placeholder')} size={size}>
        {card.name === undefined ? (
          <TextItemSkeleton />
        ) : (
          <TitleText text={card.name || notAvailable} classes={size} />
        )}
      </Line>
      <Line label={translate('paymentForm.currentCreditCard')} size={size}>
        <TitleText text={`**** **** **** ${card.last4digits}`} classes={size} />
        {card.expiryInfo?.isExpired && (
          <BaseText
            classes="text-sm text-red-500"
            text={[
              `${expired[0]} `,
              ...tWithComponent(expired[1], [
                <TitleText key="digits" text={card.last4digits} classes="text-sm text-red-500" />,
              ]),
              ` ${expired[2]}`,
            ]}
          />
        )}
      </Line>
      <Line label={translate('paymentForm.billingAddress')} size={size}>
        <TitleText text={address || notAvailable} classes={size} />
      </Line>
    </View>
  );
}

interface LineProps {
  label: string;
  size: string;
  children: ReactNode;
}

const Line = ({ label, size, children }: LineProps) => (
  <View style={tailwind('mt-3')}>
    <BaseText text={label} classes={`${size} text-grey-dark`} />
    {children}
  </View>
);
