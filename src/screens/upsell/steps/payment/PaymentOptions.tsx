/*
 * Puts the wallet, the card option and the card itself into one section and keeps them from
 * working at the same time. `entry.isOpen` decides between entering a payment method and showing
 * the saved one, and `choice` holds which method is picked; both come from the parent and change
 * through its callbacks. A saved wallet card and a saved typed card both end in `endSave`, which
 * logs the save and then picks the way on.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Alert } from '@/components/kit/notices/Alert';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { NativePaymentForm } from '@/components/payment/NativePaymentForm';
import { PaymentError } from '@/components/payment/PaymentError';
import { PaymentOption } from '@/components/payment/PaymentOption';
import { SecuredPayments } from '@/components/payment/SecuredPayments';
import { WaitingChange } from '@/components/payment/WaitingChange';
import translate from '@/i18n';
import { logAnalytics } from '@/services/analytics/logAnalytics';
import { eventActions, eventCategories, eventProperties } from '@/services/analytics/vocabulary';
import { Section } from '../Section';
import { PaymentForm } from './PaymentForm';
import type { CardEntry } from './useCardEntry';
import type { useWayToPay } from './useWayToPay';

interface Props extends ReturnType<typeof useWayToPay> {
  entry: CardEntry;
  onEdit: () => void;
  /** The new card is saved, or the customer keeps the old one. */
  onClose: () => void;
  isSubscribing: boolean;
  /** The price is awaited. The wallet's card would subscribe before it is seen. */
  isPricing: boolean;
  /** The error code if the card on file was refused for the subscription. */
  cardRefusal?: string;
  /** The wallet's card is saved. */
  onWalletSaved: () => void;
  /** In place of `onClose` and `onWalletSaved`, if a move had waited for the card: it is shown before they buy. */
  onMoved: () => void;
}

/** The wallet, the card form, or the card on file. */
export function PaymentOptions({
  wallet,
  choice,
  choose,
  entry,
  onEdit,
  onClose,
  isSubscribing,
  isPricing,
  cardRefusal,
  onWalletSaved,
  onMoved,
}: Props) {
  // The wallet form sets this while it works. It is kept here because the card option and the card
  // form's button must be disabled for that time too.
  const [isPaymentUpdating, setIsPaymentUpdating] = useState(false);
  const { isOpen } = entry;
  const isCardChosen = !!choice?.isCardChosen;

  const chooseCard = () => {
    // Both flags go in one call, so that picking the card also gives up the wallet: from a chosen
    // wallet this passes `isCardChosen` true and `isWalletChosen` false.
    choose({ isCardChosen: !isCardChosen, isWalletChosen: false });
    void logAnalytics(
      eventCategories.PAYMENT_METHOD_CHANGE,
      eventActions.PAYMENT_METHOD,
      eventProperties.CREDIT_CARD,
    );
  };

  // `goOn` is where the two ways differ: after the wallet it is `onWalletSaved`, with which the
  // step subscribes at once, and after a typed card it is `onClose`, which leaves the purchase to
  // "Subscribe". With `hasChange` neither runs.
  const endSave = (hasChange: boolean, goOn: () => void) => {
    void logAnalytics(
      eventCategories.FLEX_UPSELL,
      eventActions.FLEX_UPSELL.PAYMENT_SUCCESS,
      'Step 3 - Payment Save Button',
    );
    if (hasChange) onMoved();
    else goOn();
  };

  // `isPricing` holds back the wallet but not the card form, because saving a typed card does not
  // buy anything yet. The card becomes an option to pick only if the form is open and there is a
  // wallet beside it; otherwise its marks stand alone, with the expiry shown just for the closed
  // form.
  return (
    <Section>
      <TitleText role="heading" text={translate('paymentForm.title')} classes="text-lg" />
      <Alert
        type="info"
        desc={translate('paymentForm.terms')}
        numberOfLines={0}
        textClasses="text-xs"
        alertStyleClasses="my-3"
      />
      {isOpen && <WaitingChange />}
      {isOpen && !!cardRefusal && <PaymentError code={cardRefusal} />}
      <NativePaymentForm
        {...wallet}
        isEditing={isOpen}
        isSubscribing={isSubscribing || isPricing}
        isNativePayEnabled={!!choice?.isWalletChosen}
        setIsNativePayEnabled={(isWalletChosen) => choose({ isWalletChosen })}
        setIsAccordionExpanded={(isExpanded) => choose({ isCardChosen: isExpanded })}
        isPaymentUpdating={isPaymentUpdating}
        setIsPaymentUpdating={setIsPaymentUpdating}
        handleSubmit={(hasChange) => endSave(hasChange, onWalletSaved)}
      />
      {isOpen && !wallet.noNativePaySupport ? (
        <View style={tailwind('mt-2 mb-1 px-3 border border-gray-300 rounded-md')}>
          <PaymentOption
            name={translate('paymentForm.creditCard')}
            isChosen={isCardChosen}
            isDisabled={isPaymentUpdating || isSubscribing}
            onPress={chooseCard}
          >
            <SecuredPayments {...wallet} isEditing hideTitle tooltipEnabled={false} />
          </PaymentOption>
        </View>
      ) : (
        <SecuredPayments {...wallet} isEditing={isOpen} hideTitle={isOpen} showCCExpiry={!isOpen} />
      )}
      <PaymentForm
        entry={entry}
        noNativePaySupport={wallet.noNativePaySupport}
        isAccordionExpanded={isCardChosen}
        paymentButtonDisabled={isPaymentUpdating || isSubscribing}
        onPaymentSuccess={(hasChange) => endSave(hasChange, onClose)}
        onEditPress={onEdit}
        onCancel={onClose}
      />
    </Section>
  );
}
