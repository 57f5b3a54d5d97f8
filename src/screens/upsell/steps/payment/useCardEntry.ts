import { useState } from 'react';

import { useCardReading } from '@/components/payment/useCardReading';
import { useAppSelector } from '@/hooks/store';
import { UPSELL_STEPS } from '@/state/upsell/steps';
import type { PaymentStepProps } from '../../types';

export type CardEntry = ReturnType<typeof useCardEntry>;

/**
 * Whether the page asks for a payment method: if there is no card, or to change it. Otherwise it shows the card
 * on file, which "Subscribe" charges.
 */
export function useCardEntry({ params, goToStep }: Pick<PaymentStepProps, 'params' | 'goToStep'>) {
  const reading = useCardReading();
  const hasCard = useAppSelector((state) => !!state.paymentReducer.paymentInfo?.last4digits);
  // The form stays open after the new card is saved, because it waits for the outcome.
  const [isNeeded, setNeeded] = useState(reading.hasNoCard);
  if (reading.hasNoCard && !isNeeded) setNeeded(true);
  const isOpen = isNeeded || !!params?.showEditPaymentPage;

  return {
    isOpen,
    showsCard: hasCard && !isOpen,
    /** There is a card on file to go back to. */
    canCancel: hasCard || reading.hasFailed,
    reading,
    /** "Back" closes the form again, even if it has been open since there was no card. */
    open() {
      setNeeded(false);
      goToStep(UPSELL_STEPS.PAYMENT, {
        showEditPaymentPage: true,
        redirectToStep: UPSELL_STEPS.PAYMENT,
      });
    },
    close() {
      setNeeded(false);
      goToStep(UPSELL_STEPS.PAYMENT);
    },
  };
}
