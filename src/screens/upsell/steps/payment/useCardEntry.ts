import { useState } from 'react';

import { useCardReading } from '@/components/payment/useCardReading';
import { useAppSelector } from '@/hooks/store';
import { UPSELL_STEPS } from '@/state/upsell/steps';
import type { PaymentStepProps } from '../../types';

export type CardEntry = ReturnType<typeof useCardEntry>;

/**
 * Whether the page asks for a way to pay: of whoever has no card, and for a correction. Else the card on
 * file stands there, and is what "Subscribe" charges.
 */
export function useCardEntry({ params, goToStep }: Pick<PaymentStepProps, 'params' | 'goToStep'>) {
  const reading = useCardReading();
  const hasCard = useAppSelector((state) => !!state.paymentReducer.paymentInfo?.last4digits);
  // It stays when the new card arrives: the form has to be there to hear how its save ended.
  const [isNeeded, setNeeded] = useState(reading.hasNoCard);
  if (reading.hasNoCard && !isNeeded) setNeeded(true);
  const isOpen = isNeeded || !!params?.showEditPaymentPage;

  return {
    isOpen,
    showsCard: hasCard && !isOpen,
    /** Something stands there to go back to. */
    canCancel: hasCard || reading.hasFailed,
    reading,
    /** "Back" closes it again, also where it has stayed open since there was no card. */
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
