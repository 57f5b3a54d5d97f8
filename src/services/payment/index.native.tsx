import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { Platform, View } from 'react-native';

import { withTimeout } from '@/utilities/withTimeout';
import { config } from '../config';
import { IS_IOS } from '../device/platform';
import { pauseRecording } from '../sessionReplay/recording.native';
import { needed, paymentLibrary } from '../vendors.native';
import type { CardFieldProps, Payment, PaymentToken, WalletButtonProps } from './types';

export type * from './types';

const stripe = () => needed(paymentLibrary());

const FULL_ROW = { width: '100%', height: 50 } as const;
const IN_CANADA = { currencyCode: 'CAD', merchantCountryCode: 'CA' };

interface Answer {
  token?: { id: string };
  error?: { code: string; message: string; declineCode?: string; stripeErrorCode?: string };
}

/** The library's answer describes the card too: that goes no further. */
function tokenOf({ token, error }: Answer): PaymentToken {
  if (error) {
    const { message, declineCode, stripeErrorCode } = error;
    // The bank's reason, else the provider's. The library's own code only says that it failed.
    return { error: { code: declineCode || stripeErrorCode || error.code, message } };
  }
  return token
    ? { token: { id: token.id } }
    : { error: { code: 'Failed', message: 'No token received' } };
}

const EMPTY = { complete: false, validNumber: 'Incomplete' } as const;

/** Long enough for a field that is left out of the drawing to be gone from the phone. */
const LEAVING = 100;

let giveWay: (() => void) | undefined;

/**
 * The library reads the field that was made last, and none once any other has gone. So there is one,
 * that of the page in sight: it is made when the last has left, and stays until another page needs one.
 */
function useTurn(isCovered: boolean): boolean {
  const [hasTurn, setHasTurn] = useState(false);
  useEffect(() => {
    if (isCovered || hasTurn) return undefined;
    giveWay?.();
    giveWay = () => setHasTurn(false);
    const timer = setTimeout(() => setHasTurn(true), LEAVING);
    return () => clearTimeout(timer);
  }, [isCovered, hasTurn]);
  return hasTurn;
}

function CardField({ isCovered, placeholders, look, onChange }: CardFieldProps) {
  const { CardField: Field } = stripe();
  const hasTurn = useTurn(isCovered);
  const empty = useEffectEvent(() => onChange(EMPTY));
  useEffect(() => {
    if (!hasTurn) empty();
  }, [hasTurn]);
  useLayoutEffect(() => pauseRecording(), []);
  if (!hasTurn) return <View style={FULL_ROW} />;
  return (
    <Field
      postalCodeEnabled={false}
      placeholders={placeholders}
      cardStyle={{ ...look, backgroundColor: '#FFFFFF', borderWidth: 1, borderRadius: 4 }}
      style={FULL_ROW}
      onCardChange={({ complete, validNumber }) => {
        const validity: string = validNumber;
        const isJudged = validity === 'Valid' || validity === 'Invalid';
        onChange({ complete, validNumber: isJudged ? validity : 'Incomplete' });
      }}
    />
  );
}

function WalletButton({ borderRadius, isDisabled, onPress }: WalletButtonProps) {
  const { PlatformPayButton, PlatformPay } = stripe();
  return (
    <PlatformPayButton
      // The logo alone: Android's default says "Buy", also where a card is only saved.
      type={PlatformPay.ButtonType[Platform.OS === 'android' ? 'GooglePayMark' : 'Default']}
      appearance={PlatformPay.ButtonStyle.Black}
      borderRadius={borderRadius}
      disabled={isDisabled}
      onPress={onPress}
      style={FULL_ROW}
    />
  );
}

export const payment: Payment = {
  async initialise() {
    const { publishableKey, merchantIdentifier } = config.payment;
    await stripe().initStripe({ publishableKey, merchantIdentifier });
  },
  CardField,
  createCardToken: async (holder) =>
    tokenOf(await withTimeout(stripe().createToken({ type: 'Card', ...holder }))),
  // An iPhone that has Apple Pay says so, also of a build that has no merchant to pay.
  isWalletSupported: async () =>
    (!IS_IOS || !!config.payment.merchantIdentifier) && stripe().isPlatformPaySupported(),
  async createWalletToken({ merchantName, isTestEnvironment }) {
    const { createPlatformPayToken, PlatformPay } = stripe();
    // Nothing is charged: the sheet only hands over the card. Each platform reads its own part.
    const answer = await createPlatformPayToken({
      googlePay: {
        ...IN_CANADA,
        amount: 0,
        merchantName,
        testEnv: isTestEnvironment,
        shippingAddressConfig: { isRequired: false },
        isEmailRequired: false,
      },
      applePay: {
        ...IN_CANADA,
        requiredBillingContactFields: [PlatformPay.ContactField.PostalAddress],
        cartItems: [
          {
            label: merchantName,
            amount: '0.00',
            isPending: false,
            paymentType: PlatformPay.PaymentType.Immediate,
          },
        ],
      },
    });
    return tokenOf(answer);
  },
  WalletButton,
};
