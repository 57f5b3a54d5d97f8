import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { showInfoToast } from '@/components/kit/toasts';
import { useAppStore } from '@/hooks/store';
import translate from '@/i18n';
import { clearUserError } from '@/state/user/actions';
import { CheckoutAddressForm } from './review/CheckoutAddressForm';

/** Changes address and contact. It closes once the service has them. */
export function EditDeliveryScreen() {
  const navigation = useNavigation();
  const store = useAppStore();

  useEffect(() => {
    if (store.getState().navigationReducer.previousScreenName !== 'EditDelivery') {
      showInfoToast(translate('addressValidation.mayNeedToEnterCCInfo'));
    }
    // However the page is left, a postal code that was refused here is nobody else's error.
    return () => void store.dispatch(clearUserError());
  }, [store]);

  return (
    <SecondaryPage testID="edit-delivery-screen" title={translate('userProfileScreen.title')}>
      <CheckoutAddressForm
        buttonText={translate('buttons.save')}
        onAddressSubmit={() => navigation.goBack()}
      />
    </SecondaryPage>
  );
}
