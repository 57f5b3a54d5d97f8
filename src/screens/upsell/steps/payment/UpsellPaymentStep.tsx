import { useContext, useRef, type RefObject } from 'react';
import { View } from 'react-native';

import { PageCheckContext } from '@/components/coupons/entry/useCheckBeforeBuying';
import { RevealContext, type PagePart } from '@/components/frames/pageScrolling';
import { ChangeShield } from '@/components/kit/overlays/ChangeShield';
import { tailwind } from '@/components/kit/style';
import { MultiBoxPromo } from '@/components/plans/multiBox/MultiBoxPromo';
import { AlreadySubscribed } from '@/components/plans/subscribing/AlreadySubscribed';
import { DeliveryInformation } from '@/components/plans/summary/DeliveryInformation';
import { getFormattedDeliveryDate } from '@/formatting/dates';
import { useFirstDate } from '@/hooks/plan/purchase';
import { useAppSelector } from '@/hooks/store';
import { isFlexSubscriber } from '@/state/delivery/subscriber';
import { UPSELL_STEPS } from '@/state/upsell/steps';
import type { PaymentStepProps } from '../../types';
import { selectOffer } from './offer';
import { paymentMethodOf } from './paymentMethod';
import { PaymentOptions } from './PaymentOptions';
import { PaymentOptionsSkeleton } from './PaymentOptionsSkeleton';
import { PriceSummary } from './PriceSummary';
import { useCardEntry } from './useCardEntry';
import { useSubscribing } from './useSubscribing';
import { useWayToPay } from './useWayToPay';

/** The payment method, a summary of price and delivery, and "Subscribe". */
export function UpsellPaymentStep({
  goToNext,
  goToStep,
  params,
  showMultiBoxPromo = false,
}: PaymentStepProps) {
  const reveal = useContext(RevealContext);
  const summary = useRef<PagePart>(null);
  const delivery = useRef<PagePart>(null);
  const { date: deliveryDate } = useFirstDate();
  const isSubscriber = useAppSelector((state) => isFlexSubscriber(state.userReducer.user));
  const isPricing = useAppSelector((state) => selectOffer(state) === 'pricing');
  const wayToPay = useWayToPay();
  const entry = useCardEntry({ params, goToStep });

  // After the render, so that the message is on the page.
  const show = (part: RefObject<PagePart | null>) =>
    void requestAnimationFrame(() => part.current && reveal(part.current));

  const showDelivery = () => goToStep(UPSELL_STEPS.DELIVERY);

  const subscribing = useSubscribing({
    // While a payment method is being chosen there is no "Subscribe". The wallet has its own button.
    paymentMethod: paymentMethodOf(entry.isOpen),
    onSubscribed: goToNext,
    showSummary() {
      entry.close();
      show(summary);
    },
    showFailure() {
      if (!entry.isOpen) return;
      // The wallet's card is on file by now. The next try is a press on "Subscribe".
      entry.close();
      show(delivery);
    },
    chooseAnotherDate: showDelivery,
    askForAnotherCard: entry.open,
  });
  const { subscribe, isSubscribing, cardRefusal } = subscribing;
  // After "Back" the refusal no longer matters, even if the customer opens the form again.
  if (cardRefusal && !entry.isOpen) subscribing.forgetRefusal();

  const handleAddressEdit = () => {
    if (isSubscribing) return;
    const params = { showEditDeliveryPage: true, redirectToStep: UPSELL_STEPS.PAYMENT };
    goToStep(UPSELL_STEPS.DELIVERY, params);
  };

  if (isSubscriber && !isSubscribing) return <AlreadySubscribed />;
  if (!wayToPay.choice) return <PaymentOptionsSkeleton classes="p-4" />;
  return (
    <PageCheckContext value={subscribing.pageCheck}>
      {showMultiBoxPromo && <MultiBoxPromo showGetToKnowYou />}
      <View style={tailwind('px-4 pt-4 gap-3')}>
        <PaymentOptions
          {...wayToPay}
          entry={entry}
          onEdit={() => !isSubscribing && entry.open()}
          onClose={entry.close}
          isSubscribing={isSubscribing}
          isPricing={isPricing}
          cardRefusal={cardRefusal}
          onWalletSaved={subscribe}
          onMoved={showDelivery}
        />
        <View ref={summary} style={tailwind('gap-3')}>
          <PriceSummary
            droppedCoupon={subscribing.droppedCoupon}
            chooseAnotherPlan={() => goToStep(UPSELL_STEPS.MY_PLAN)}
          />
        </View>
        <View ref={delivery} collapsable={false}>
          <DeliveryInformation
            disableSubmitButton={!entry.showsCard}
            isSubmitting={isSubscribing || isPricing || entry.reading.isPending}
            showSubmitErrorBanner={subscribing.hasFailed}
            formattedDeliveryDay={getFormattedDeliveryDate(deliveryDate)}
            handleSubmit={subscribe}
            handleAddressEdit={handleAddressEdit}
          />
        </View>
      </View>
      {/* The page below moves when this changes. Nobody buys at a price that came during a double press. */}
      <ChangeShield subject={UPSELL_STEPS.PAYMENT} state={`${entry.isOpen} ${isPricing}`} />
    </PageCheckContext>
  );
}
