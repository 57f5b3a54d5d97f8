/*
 * Offers the wallet and the typed card on one page and keeps the state that the two share: which
 * one is chosen, and whether the wallet is saving. The wallet form can change all of it through
 * the setters it is given, while the card form only reads it. Either form ends in the same
 * `onSaved`.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import translate from '@/i18n';
import { logAnalytics } from '@/services/analytics/logAnalytics';
import { eventActions, eventCategories, eventProperties } from '@/services/analytics/vocabulary';
import { CheckoutPaymentForm } from './CheckoutPaymentForm';
import { NativePaymentForm } from '@/components/payment/NativePaymentForm';
import { PaymentOption } from '@/components/payment/PaymentOption';
import { SecuredPayments } from '@/components/payment/SecuredPayments';
import type { usePaymentAvailability } from '@/components/payment/wallet/usePaymentAvailability';

interface Props {
  wallet: ReturnType<typeof usePaymentAvailability>;
  isReactivation: boolean;
  onSaved: () => void;
  onCancel: () => void;
}

/** Both ways to a new card: the wallet, which comes first where there is one, and typing it. */
export function PaymentEntry({ wallet, isReactivation, onSaved, onCancel }: Props) {
  // The wallet starts as the chosen way and the card form folded. The two are separate flags, so
  // both can be false at once.
  const [isWalletChosen, setWalletChosen] = useState(true);
  const [isCardChosen, setCardChosen] = useState(false);
  // While the wallet saves, the card option and the card form's button are disabled, so that a
  // second payment can't be started beside it.
  const [isWalletSaving, setWalletSaving] = useState(false);
  const { noNativePaySupport, paymentAvailabilityChecked } = wallet;

  const chooseCard = () => {
    // A second press folds the card form again but does not bring the wallet back: after two
    // presses neither is chosen. Both presses are logged.
    setCardChosen(!isCardChosen);
    setWalletChosen(false);
    void logAnalytics(
      eventCategories.PAYMENT_METHOD_CHANGE,
      eventActions.PAYMENT_METHOD,
      eventProperties.CREDIT_CARD,
    );
  };

  // One element for two places: alone where there is no wallet, otherwise inside the option for
  // the card.
  const marks = <SecuredPayments {...wallet} isEditing hideTitle tooltipEnabled={false} />;
  return (
    <View>
      <NativePaymentForm
        {...wallet}
        isReactivation={isReactivation}
        isEditing
        isNativePayEnabled={isWalletChosen}
        setIsNativePayEnabled={setWalletChosen}
        setIsAccordionExpanded={setCardChosen}
        isPaymentUpdating={isWalletSaving}
        setIsPaymentUpdating={setWalletSaving}
        handleSubmit={onSaved}
      />
      {noNativePaySupport ? (
        <View style={tailwind('mb-1')}>{marks}</View>
      ) : (
        <View style={tailwind('mt-2 mb-1 px-3 border border-gray-300 rounded-md')}>
          <PaymentOption
            name={translate('paymentForm.creditCard')}
            isChosen={isCardChosen}
            isDisabled={isWalletSaving}
            onPress={chooseCard}
          >
            {marks}
          </PaymentOption>
        </View>
      )}
      <CheckoutPaymentForm
        isReactivation={isReactivation}
        isEditing
        headingVisible={false}
        // The fields would show for a moment, and then give way to the wallet.
        noNativePaySupport={noNativePaySupport && paymentAvailabilityChecked}
        isAccordionExpanded={isCardChosen}
        isWalletAwaited={!paymentAvailabilityChecked}
        paymentButtonDisabled={isWalletSaving}
        handleSubmit={onSaved}
        onCancelPress={onCancel}
      />
    </View>
  );
}
