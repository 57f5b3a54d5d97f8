/*
 * Shows the card form together with any change that waits for it, and closes once the card is
 * saved. Payment state is cleared when the page opens, and a success reported by StripeCard leads
 * to finish, which may log the event before it closes the page.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect } from 'react';

import { ModalPage } from '@/components/frames/ModalPage';
import { SecuredPayments } from '@/components/payment/SecuredPayments';
import { StripeCard } from '@/components/payment/StripeCard';
import { WaitingChange } from '@/components/payment/WaitingChange';
import { MealsDetailsFooter } from '@/components/plans/summary/MealsDetailsFooter';
import { SummaryCard } from '@/components/plans/summary/SummaryCard';
import { useAppDispatch } from '@/hooks/store';
import { closing } from '@/navigation/closing';
import type { AccountStackParams } from '@/navigation/routes';
import { logAnalytics } from '@/services/analytics/logAnalytics';
import { eventActions, eventCategories } from '@/services/analytics/vocabulary';
import { clearPaymentError, clearPaymentFetchState } from '@/state/payment/actions';

/** Saves a new card, for example to confirm a new address. It doesn't create the subscription. */
export function ReactivationUpdatePayment() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { params } = useRoute<RouteProp<AccountStackParams, 'ReactivationUpdatePayment'>>();

  // Payment state lives in the store and outlasts this page, so a result or error from an earlier
  // attempt could otherwise appear beside the new form.
  useEffect(() => {
    dispatch(clearPaymentFetchState());
    dispatch(clearPaymentError());
  }, [dispatch]);

  const finish = () => {
    // With isAddressValidation true, as the address step sends it, no event is logged. If the page
    // was opened without params, the check passes and the event is logged.
    if (!params?.isAddressValidation) {
      const { PAYMENT_SUCCESS } = eventActions.REACTIVATION;
      // Not awaited, so slow logging can't delay the closing.
      void logAnalytics(eventCategories.REACTIVATION, PAYMENT_SUCCESS, 'Payment Save Button');
    }
    navigation.dispatch(closing('ReactivationUpdatePayment'));
  };

  return (
    <ModalPage testID="reactivation-payment-screen" scrollEnabled hasTabs>
      <SummaryCard>
        <WaitingChange />
        <SecuredPayments showCCExpiry />
        <StripeCard onPaymentSuccess={finish} />
      </SummaryCard>
      <MealsDetailsFooter classes="mt-6" />
    </ModalPage>
  );
}
