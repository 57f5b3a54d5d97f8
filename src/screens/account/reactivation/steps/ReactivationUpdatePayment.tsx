import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect } from 'react';

import { ModalPage } from '@/components/frames/ModalPage';
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { SecuredPayments } from '@/components/payment/SecuredPayments';
import { StripeCard } from '@/components/payment/StripeCard';
import { usePendingProfileUpdate } from '@/components/payment/usePendingProfileUpdate';
import { WaitingChange } from '@/components/payment/WaitingChange';
import { MealsDetailsFooter } from '@/components/plans/summary/MealsDetailsFooter';
import { SummaryCard } from '@/components/plans/summary/SummaryCard';
import { useAppDispatch } from '@/hooks/store';
import translate from '@/i18n';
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
  // Includes a change that was left when the page or the app was closed.
  const pending = usePendingProfileUpdate();
  const isAddressValidation = params?.isAddressValidation || !!pending;

  useEffect(() => {
    dispatch(clearPaymentFetchState());
    dispatch(clearPaymentError());
  }, [dispatch]);

  const finish = () => {
    if (!isAddressValidation) {
      const { PAYMENT_SUCCESS } = eventActions.REACTIVATION;
      void logAnalytics(eventCategories.REACTIVATION, PAYMENT_SUCCESS, 'Payment Save Button');
    }
    navigation.dispatch(closing('ReactivationUpdatePayment'));
  };

  return (
    <ModalPage testID="reactivation-payment-screen" scrollEnabled hasTabs>
      <SummaryCard>
        {isAddressValidation && (
          <Alert type={TYPES.INFO} desc={translate('addressValidation.enterCCInfo')} />
        )}
        {!params?.isAddressValidation && <WaitingChange change={pending} />}
        <SecuredPayments showCCExpiry />
        <StripeCard isAddressValidation={isAddressValidation} onPaymentSuccess={finish} />
      </SummaryCard>
      <MealsDetailsFooter classes="mt-6" />
    </ModalPage>
  );
}
