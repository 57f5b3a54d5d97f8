import { ModalPage } from '@/components/frames/ModalPage';
import { useAppSelector } from '@/hooks/store';
import { useCloseScreen } from '@/hooks/useCloseScreen';
import { useReturnToTab } from '@/hooks/useReturnToTab';
import translate from '@/i18n';
import { EditDeliveryAddress } from './EditDeliveryAddress';
import { EditPostalCode } from './EditPostalCode';

/** Where the boxes go. Who has no address yet gives a postal code. */
export function ChangeDeliveryAddress() {
  const close = useCloseScreen();
  useReturnToTab();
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
    >
      {street ? <EditDeliveryAddress userAddress={street} /> : <EditPostalCode onSaved={close} />}
    </ModalPage>
  );
}
