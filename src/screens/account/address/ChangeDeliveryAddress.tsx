import { ModalPage } from '@/components/frames/ModalPage';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { EditDeliveryAddress } from './EditDeliveryAddress';
import { EditPostalCode } from './EditPostalCode';
import { useReturn } from './useReturn';

/** Where the boxes go. Who has no address yet gives a postal code. */
export function ChangeDeliveryAddress() {
  const goBack = useReturn();
  const street = useAppSelector((state) => state.userReducer.address?.street);
  return (
    <ModalPage
      testID="change-delivery-address-screen"
      subHeadingText={translate(
        street ? 'header.editDeliveryAddress.subHeading' : 'header.editPostalCode.subHeading',
      )}
      subHeadingClasses="text-center mt-4"
      scrollEnabled
      hasTabs
      onClose={goBack}
    >
      {street ? <EditDeliveryAddress userAddress={street} /> : <EditPostalCode onSaved={goBack} />}
    </ModalPage>
  );
}
