import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useState } from 'react';

import { ChangeNeedsCard } from '@/components/payment/ChangeNeedsCard';
import { formatPostalCode } from '@/formatting/postalCodes';
import { useSelectedDeliveryDate } from '@/hooks/delivery';
import { useAppSelector } from '@/hooks/store';
import { useCurrentUser } from '@/hooks/user';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { selectBoxesSentElsewhere } from '@/state/delivery/boxAddresses';
import { CheckoutAddressForm } from './CheckoutAddressForm';
import { InfoViewCard } from './InfoViewCard';
import { withUnit } from '@/state/user/address';
import { ADD_INFO_STEPS, selectStep } from './steps';

/** Where the box goes, or the form that asks for it. */
export function DeliverySection() {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const step = useAppSelector(selectStep);
  const user = useCurrentUser();
  const address = useAppSelector((state) => state.userReducer.address);
  const date = useSelectedDeliveryDate();
  // Its cut-off may have passed with this page open, and an address that is saved now come too late for it.
  const formerStreet = useAppSelector((state) => selectBoxesSentElsewhere(state)[date]);
  const [formsDone, setFormsDone] = useState(0);
  if (step === ADD_INFO_STEPS.DELIVERY) {
    return (
      <CheckoutAddressForm
        // It can't close while there is no address. After "Cancel" on the card's page it begins anew.
        key={formsDone}
        buttonText={translate('buttons.save')}
        onAddressSubmit={() => setFormsDone(formsDone + 1)}
      />
    );
  }
  const name = [user?.first_name, user?.last_name].filter(Boolean).join(' ');
  const place = formerStreet
    ? [formerStreet]
    : [
        withUnit(address?.street, address?.unit),
        address?.city,
        address?.provinceCode,
        formatPostalCode(address?.postalCode),
      ];
  return (
    <InfoViewCard
      isCardEnabled
      title={translate('userProfileScreen.card.title.deliveryAddress')}
      description={[name, place.join(', ')].filter(Boolean).join('\n')}
      handleEdit={() => navigation.navigate('EditDelivery')}
    >
      <ChangeNeedsCard classes="mt-3" />
    </InfoViewCard>
  );
}
