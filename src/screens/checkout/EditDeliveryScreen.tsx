/*
 * Places `CheckoutAddressForm` on a page of its own under the `CardMayBeAsked` notice. The form
 * does the saving and reports through `onAddressSubmit`; the page then dispatches `closing` with
 * its own route name instead of calling `goBack`.
 */
import { useNavigation } from '@react-navigation/native';

import { CardMayBeAsked } from '@/components/address/CardMayBeAsked';
import { SecondaryPage } from '@/components/frames/SecondaryPage';
import translate from '@/i18n';
import { closing } from '@/navigation/closing';
import { CheckoutAddressForm } from './review/CheckoutAddressForm';

/** Changes address and contact. It closes once the service has them. */
export function EditDeliveryScreen() {
  const navigation = useNavigation();
  return (
    <SecondaryPage testID="edit-delivery-screen" title={translate('userProfileScreen.title')}>
      <CardMayBeAsked classes="mt-3" />
      <CheckoutAddressForm
        buttonText={translate('buttons.save')}
        onAddressSubmit={() => navigation.dispatch(closing('EditDelivery'))}
      />
    </SecondaryPage>
  );
}
