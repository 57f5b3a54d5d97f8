import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { CardMayBeAsked } from '@/components/address/CardMayBeAsked';
import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { useAppDispatch } from '@/hooks/store';
import translate from '@/i18n';
import { closing } from '@/navigation/closing';
import { clearUserError } from '@/state/user/actions';
import { CheckoutAddressForm } from './review/CheckoutAddressForm';

/** Changes address and contact. It closes once the service has them. */
export function EditDeliveryScreen() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();

  // However the page is left, a postal code that was refused here is nobody else's error.
  useEffect(() => () => void dispatch(clearUserError()), [dispatch]);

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
