import { useContext, useState } from 'react';
import { View } from 'react-native';

import { PageCheckContext } from '@/components/coupons/entry/useCheckBeforeBuying';
import { ApplePay, GooglePay } from '@/components/kit/drawings/payment';
import { BusyOverlay } from '@/components/kit/overlays/BusyOverlay';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAppStore } from '@/hooks/store';
import { useOneAtATime } from '@/hooks/timing/useOneAtATime';
import { useSave } from '@/hooks/useSave';
import translate from '@/i18n';
import { logAnalytics } from '@/services/analytics/logAnalytics';
import { eventActions, eventCategories, eventProperties } from '@/services/analytics/vocabulary';
import { payment } from '@/services/payment';
import { followSession } from '@/state/login/followSession';
import { saveCard, type CardSaveOutcome } from '@/state/payment/saveCard';
import { CARD_SAVES, tellOfCard, type EnteredCard } from './entry/useCardSave';
import { PaymentError } from './PaymentError';
import { PaymentOption } from './PaymentOption';
import { askWallet } from './wallet/askWallet';

interface Props {
  isEditing?: boolean;
  /** Both from `usePaymentAvailability`. */
  noNativePaySupport?: boolean;
  isApplePaySupported?: boolean;
  /** This option is the chosen one. */
  isNativePayEnabled: boolean;
  setIsNativePayEnabled: (isChosen: boolean) => void;
  /** Closes the option of typing a card. */
  setIsAccordionExpanded: (isExpanded: boolean) => void;
  /** The wallet's card is being saved. */
  isPaymentUpdating: boolean;
  setIsPaymentUpdating: (isUpdating: boolean) => void;
  isSubscribing?: boolean;
  isReactivation?: boolean;
  /** Called when the wallet's card is on file, and never for one that was refused. See `StripeCard`. */
  handleSubmit: (hasChange: boolean) => void;
  classes?: string;
  containerClasses?: string;
}

/** The option of taking the card from the phone's wallet, where there is one. */
export const NativePaymentForm = ({
  isEditing = false,
  noNativePaySupport = false,
  ...option
}: Props) => (isEditing && !noNativePaySupport ? <WalletOption {...option} /> : null);

function WalletOption({
  isApplePaySupported = false,
  isNativePayEnabled,
  setIsNativePayEnabled,
  setIsAccordionExpanded,
  isPaymentUpdating,
  setIsPaymentUpdating,
  isReactivation = false,
  isSubscribing = false,
  handleSubmit,
  classes = '',
  containerClasses = '',
}: Omit<Props, 'isEditing' | 'noNativePaySupport'>) {
  const store = useAppStore();
  const [failure, setFailure] = useState<{ code?: string }>();
  const name = translate(isApplePaySupported ? 'paymentForm.applePay' : 'paymentForm.googlePay');
  const log = (event: string, label: string) =>
    void logAnalytics(event, eventActions.PAYMENT_METHOD, label);

  const choose = () => {
    setFailure(undefined);
    setIsNativePayEnabled(!isNativePayEnabled);
    setIsAccordionExpanded(false);
    log(eventCategories.PAYMENT_METHOD_CHANGE, name);
  };

  const { save, isSaving } = useSave({
    task: async ({ askForToken }: EnteredCard): Promise<CardSaveOutcome> => {
      setIsPaymentUpdating(true);
      const { token } = await askForToken();
      const outcome: CardSaveOutcome = token
        ? await saveCard(store, { token, isReactivation })
        : { isSaved: false };
      setIsPaymentUpdating(false);
      return outcome;
    },
    onEnd: (outcome, { isOwn }) => {
      if (!outcome.isSaved) setFailure({ code: outcome.errorCode });
      // A subscription would follow, with boxes to the old address.
      else if (isReactivation && outcome.change === 'failed') setFailure({});
      // If this page found a save that was running already, the form of the typed card leads on.
      else if (isOwn) handleSubmit(!!outcome.change);
    },
    tellWhoLeft: tellOfCard,
    place: CARD_SAVES,
  });
  const isBusy = isSaving || isPaymentUpdating || isSubscribing;

  // In the sign-up, the wallet's card subscribes at once.
  const pageCheck = useContext(PageCheckContext);
  const pay = useOneAtATime(async () => {
    if (pageCheck?.isHeldBack()) return;
    const wallet = isApplePaySupported ? eventProperties.APPLE_PAY : eventProperties.GOOGLE_PAY;
    log(eventCategories.PAYMENT_SHEET_OPENED, wallet);
    const hasSignedOut = followSession(store);
    const answer = await askWallet();
    // Not before: without the box of the last failure, a second press would meet the option below.
    setFailure(answer === 'failed' ? {} : undefined);
    // The next customer must not get this card.
    if (typeof answer !== 'object' || hasSignedOut()) return;
    save({ askForToken: async () => ({ token: answer }) });
  });

  return (
    <View style={tailwind(containerClasses)}>
      {failure && isNativePayEnabled && <PaymentError code={failure.code} />}
      <View style={tailwind(`mt-2 px-3 border border-gray-300 rounded-md ${classes}`)}>
        <PaymentOption
          name={name}
          isChosen={isNativePayEnabled}
          isDisabled={isBusy}
          onPress={choose}
        >
          <View style={tailwind('flex-row flex-wrap items-center gap-2')}>
            <TitleText text={name} classes="text-sm" />
            {isApplePaySupported ? <ApplePay width={38} /> : <GooglePay width={38} />}
          </View>
        </PaymentOption>
        {isNativePayEnabled && (
          <View style={tailwind('py-3 border-t border-separator')}>
            <payment.WalletButton
              borderRadius={isApplePaySupported ? 20 : 4}
              isDisabled={isBusy}
              onPress={() => void pay()}
            />
            {isBusy && <BusyOverlay />}
          </View>
        )}
      </View>
    </View>
  );
}
