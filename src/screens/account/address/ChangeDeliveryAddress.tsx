import { shallowEqual } from 'react-redux';

import { ModalPage } from '@/components/frames/ModalPage';
import { useHasActiveFlexSubscription } from '@/hooks/plan/upsell';
import { useAppSelector } from '@/hooks/store';
import { useCloseScreen } from '@/hooks/useCloseScreen';
import { useReturnToTab } from '@/hooks/useReturnToTab';
import translate from '@/i18n';
import { selectBoxesSentElsewhere } from '@/state/delivery/boxAddresses';
import { withUnit } from '@/state/user/address';
import { BoxesSentElsewhere } from './BoxesSentElsewhere';
import { EditDeliveryAddress } from './EditDeliveryAddress';
import { EditPostalCode } from './EditPostalCode';

/** Where the boxes go. Who has no address yet gives a postal code. */
export function ChangeDeliveryAddress() {
  const close = useCloseScreen();
  useReturnToTab();
  const { street, unit } = useAppSelector((state) => state.userReducer.address) ?? {};
  const sentElsewhere = useAppSelector(selectBoxesSentElsewhere, shallowEqual);
  const isSentElsewhere = Object.keys(sentElsewhere).length > 0;
  // Only who has a plan is promised an order, or whose box has left.
  const heading =
    useHasActiveFlexSubscription() || isSentElsewhere
      ? 'header.editDeliveryAddress.subHeading'
      : 'pageNames.deliveryAddress';
  return (
    <ModalPage
      testID="change-delivery-address-screen"
      subHeadingText={translate(street ? heading : 'header.editPostalCode.subHeading')}
      subHeadingClasses="text-center mt-4"
      scrollEnabled
      hasTabs
    >
      {street && isSentElsewhere && <BoxesSentElsewhere streets={sentElsewhere} />}
      {street ? (
        <EditDeliveryAddress userAddress={withUnit(street, unit)} />
      ) : (
        <EditPostalCode onSaved={close} />
      )}
    </ModalPage>
  );
}
