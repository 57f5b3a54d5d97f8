/*
 * Shows the card on file from two parts of the store: the card from the payment state, the stored
 * billing address from the user state. Nothing is rendered until the card has its last digits. A
 * value that is missing gives way to a skeleton or to a text that says so, depending on the field.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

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
  // Stands below both selectors, because hooks must run in the same order on every render.
  if (!card?.last4digits) return null;

  // The provider has null for what it was not told, as with most cards from a wallet.
  const own = card.billing_address;
  // A stored address wins as a whole and is never mixed with the card's own. For the card's postal
  // code an empty string also moves on to `address_zip`, which `??` would not do.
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
  // Used in three parts: the words before, a middle with a slot for the last digits, and the words
  // after.
  const expired = translate('paymentForm.cardExpired');
  const notAvailable = translate('paymentForm.notAvailable');

  // An undefined name shows the skeleton, while null or an empty one shows the text for "not
  // available".
  return (
    <View>
      <Line label={translate('paymentForm.placeholder')}>
        {card.name === undefined ? (
          <TextItemSkeleton />
        ) : (
          <TitleText text={card.name || notAvailable} classes="text-sm" />
        )}
      </Line>
      <Line label={translate('paymentForm.currentCreditCard')}>
        <TitleText text={`**** **** **** ${card.last4digits}`} classes="text-sm" />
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
      <Line label={translate('paymentForm.billingAddress')}>
        <TitleText text={address || notAvailable} classes="text-sm" />
      </Line>
    </View>
  );
}

const Line = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={tailwind('mt-3')}>
    <BaseText text={label} classes="text-sm text-grey-dark" />
    {children}
  </View>
);
