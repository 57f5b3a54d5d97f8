import { useContext, useRef } from 'react';
import { View } from 'react-native';

import { RevealContext, type PagePart } from '@/components/frames/pageScrolling';
import { tailwind } from '@/components/kit/style';
import { MultiBoxPromo } from '@/components/plans/multiBox/MultiBoxPromo';
import { AlreadySubscribed } from '@/components/plans/subscribing/AlreadySubscribed';
import { DeliveryInformation } from '@/components/plans/summary/DeliveryInformation';
import { getFormattedDeliveryDate } from '@/formatting/dates';
import { useFirstDate } from '@/hooks/plan/purchase';
import { useAppSelector } from '@/hooks/store';
import { STATES, type RootState } from '@/state/contract';
import { isFlexSubscriber } from '@/state/delivery/subscriber';
import { UPSELL_STEPS } from '@/state/upsell/steps';
import type { PaymentStepProps } from '../../types';
import { selectOffer } from './offer';
import { paymentMethodOf } from './paymentMethod';
import { PaymentOptions } from './PaymentOptions';
import { PriceSummary } from './PriceSummary';
import { PaymentOptionsSkeleton } from './skeletons';
import { useCardEntry } from './useCardEntry';
import { useSubscribing } from './useSubscribing';
import { useWayToPay } from './useWayToPay';

/** The card or the price that a subscription would begin with is about to be another. */
const selectIsChanging = (state: RootState): boolean =>
  state.paymentReducer.state === STATES.FETCHING || selectOffer(state) === 'pricing';

/** The way to pay, a last look at price and delivery, and "Subscribe". */
export function UpsellPaymentStep({
  goToNext,
  goToStep,
  params,
  showMultiBoxPromo = false,
}: PaymentStepProps) {
  const reveal = useContext(RevealContext);
  const summary = useRef<PagePart>(null);
  const hasCard = useAppSelector((state) => !!state.paymentReducer.paymentInfo?.id);
  const { date: deliveryDate } = useFirstDate();
  const isSubscriber = useAppSelector((state) => isFlexSubscriber(state.userReducer.user));
  const isChanging = useAppSelector(selectIsChanging);
  const wayToPay = useWayToPay();
  const [entry, endEntry] = useCardEntry(!!params?.showEditPaymentPage);

  const editCard = () =>
    goToStep(UPSELL_STEPS.PAYMENT, {
      showEditPaymentPage: true,
      redirectToStep: UPSELL_STEPS.PAYMENT,
    });

  const { subscribe, isSubscribing, hasFailed, droppedCoupon, cardRefusal } = useSubscribing({
    paymentMethod: paymentMethodOf(!!wayToPay.choice?.isWalletChosen),
    onSubscribed: goToNext,
    // By then what has to be said stands on the page.
    showSummary: () => void requestAnimationFrame(() => summary.current && reveal(summary.current)),
    chooseAnotherDate: () => goToStep(UPSELL_STEPS.DELIVERY),
    askForAnotherCard: editCard,
  });

  const handleAddressEdit = () => {
    if (isSubscribing) return;
    const params = { showEditDeliveryPage: true, redirectToStep: UPSELL_STEPS.PAYMENT };
    goToStep(UPSELL_STEPS.DELIVERY, params);
  };

  if (isSubscriber && !isSubscribing) return <AlreadySubscribed />;
  if (!wayToPay.choice) return <PaymentOptionsSkeleton classes="p-4" />;
  // Who types another card must not pay with the one on file.
  const isTypingCard = entry === 'open' && wayToPay.choice.isCardChosen;
  return (
    <View>
      {showMultiBoxPromo && <MultiBoxPromo showGetToKnowYou />}
      <View style={tailwind('px-4 pt-4 gap-3')}>
        <PaymentOptions
          {...wayToPay}
          entry={entry}
          onEdit={editCard}
          onClose={() => {
            endEntry();
            goToStep(UPSELL_STEPS.PAYMENT);
          }}
          isSubscribing={isSubscribing}
          cardRefusal={cardRefusal}
          onWalletSaved={subscribe}
        />
        <View ref={summary} style={tailwind('gap-3')}>
          <PriceSummary
            droppedCoupon={droppedCoupon}
            chooseAnotherPlan={() => goToStep(UPSELL_STEPS.MY_PLAN)}
          />
        </View>
        <DeliveryInformation
          disableSubmitButton={!hasCard || isTypingCard}
          isSubmitting={isSubscribing || isChanging}
          showSubmitErrorBanner={hasFailed}
          formattedDeliveryDay={getFormattedDeliveryDate(deliveryDate)}
          handleSubmit={subscribe}
          handleAddressEdit={handleAddressEdit}
        />
      </View>
    </View>
  );
}
