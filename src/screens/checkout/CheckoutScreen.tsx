import { useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect } from 'react';

import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { ModalCloseButton } from '@/components/kit/buttons/ModalCloseButton';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAppDispatch } from '@/hooks/store';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { resetCheckout } from '@/state/checkout/actions';
import { CheckoutTotals } from './review/CheckoutTotals';
import { DeliverySection } from './review/DeliverySection';
import { PaymentSection } from './review/PaymentSection';

/** The review after the cart. Nothing is ordered here: a weekly box goes out at its cut-off. */
export function CheckoutScreen() {
  const dispatch = useAppDispatch();
  const { params } = useRoute<RouteProp<RootParams, 'Checkout'>>();
  useEffect(() => {
    dispatch(resetCheckout());
  }, [dispatch]);
  return (
    <SecondaryPage
      testID="checkout-screen"
      title={params?.title}
      headerProps={{ topRowRightButton: <ModalCloseButton /> }}
    >
      <TitleText role="heading" text={translate('checkoutScreen.title')} classes="text-2xl mt-2" />
      <DeliverySection />
      <PaymentSection />
      <CheckoutTotals />
    </SecondaryPage>
  );
}
