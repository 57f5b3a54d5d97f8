/*
 * Shows the current address as text and leads to the page where it is edited. It changes nothing
 * itself: the address comes ready for display from the parent, and the button opens the
 * 'EditDelivery' route.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';

import { Button } from '@/components/kit/buttons/Button';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';

/**
 * The address is one line of text, with the unit already put in by withUnit.
 */
export function EditDeliveryAddress({ userAddress }: { userAddress: string }) {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  return (
    <>
      <TitleText text={userAddress} classes="text-xl text-center mb-6" />
      <Button
        testID="edit-delivery-address-button"
        isFullLength
        onPress={() => navigation.navigate('EditDelivery')}
      >
        {translate('header.editDeliveryAddress.buttonCTA')}
      </Button>
    </>
  );
}
