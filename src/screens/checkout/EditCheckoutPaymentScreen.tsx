/*
 * Frames `CheckoutPaymentForm` as a page, with the heading and `SecuredPayments` above a card that
 * holds the form beneath `WaitingChange`. The screen keeps no card data and sends nothing itself:
 * it gives the form a button text and a `handleSubmit` callback that goes back one page.
 */
import { useNavigation } from '@react-navigation/native';
import { useContext } from 'react';

import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Card } from '@/components/kit/layout/Card';
import { TitleText } from '@/components/kit/text/TitleText';
import { CheckoutPaymentForm } from './payment/CheckoutPaymentForm';
import { SecuredPayments } from '@/components/payment/SecuredPayments';
import { WaitingChange } from '@/components/payment/WaitingChange';
import translate from '@/i18n';

/** Replaces the card on file, and returns to the checkout. */
export function EditCheckoutPaymentScreen() {
  const navigation = useNavigation();
  // Enlarged text takes the heading down from text-2xl to text-xl, as it is limited to three
  // lines.
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  return (
    <SecondaryPage testID="edit-checkout-payment-screen" showCartButton={false}>
      <TitleText
        role="heading"
        text={translate('checkoutScreen.forms.editPayment')}
        classes={`mt-2 ${hasActiveZoomText ? 'text-xl' : 'text-2xl'}`}
        numberOfLines={3}
      />
      <SecuredPayments containerClasses="mt-2" />
      <Card classes="py-4">
        <WaitingChange />
        <CheckoutPaymentForm
          buttonText={translate('buttons.update')}
          handleSubmit={() => navigation.goBack()}
        />
      </Card>
    </SecondaryPage>
  );
}
