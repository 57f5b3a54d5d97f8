/*
 * Chooses between two editors by whether the user has a street: with one, the address and a button
 * to its form; without one, the postal code field. Boxes that are still going to an old address
 * are listed first, with a second heading to set them apart from the address below. Customers
 * without a plan and without such boxes get the plain page name as heading.
 */
import { ModalPage } from '@/components/frames/ModalPage';
import { BaseText } from '@/components/kit/text/BaseText';
import { ChangeNeedsCard } from '@/components/payment/ChangeNeedsCard';
import { useHasActiveFlexSubscription } from '@/hooks/plan/upsell';
import { useAppSelector } from '@/hooks/store';
import { useCloseScreen } from '@/hooks/useCloseScreen';
import translate from '@/i18n';
import { selectBoxesSentElsewhere } from '@/state/delivery/boxAddresses';
import { withUnit } from '@/state/user/address';
import { BoxesSentElsewhere } from './BoxesSentElsewhere';
import { EditDeliveryAddress } from './EditDeliveryAddress';
import { EditPostalCode } from './EditPostalCode';

/** Changes the delivery address, or the postal code if there is no address yet. */
export function ChangeDeliveryAddress() {
  const close = useCloseScreen();
  // The address can be missing altogether; then street is undefined and the postal code is edited.
  const { street, unit } = useAppSelector((state) => state.userReducer.address) ?? {};
  const isSubscriber = useHasActiveFlexSubscription();
  // Reduced to a yes or no, so that this page is drawn again when the answer changes and not for
  // every new object from the selector.
  const isSentElsewhere = useAppSelector(
    (state) => Object.keys(selectBoxesSentElsewhere(state)).length > 0,
  );
  // Only for customers with a plan, or with a box on its way.
  const heading =
    isSubscriber || isSentElsewhere
      ? 'header.editDeliveryAddress.subHeading'
      : 'pageNames.deliveryAddress';
  // The heading chosen above counts only if there is a street. A customer with a street, no plan
  // and one box on its way gets the subHeading text, then the box, then the page name above the
  // current address.
  return (
    <ModalPage
      testID="change-delivery-address-screen"
      subHeadingText={translate(street ? heading : 'header.editPostalCode.subHeading')}
      subHeadingClasses="text-center mt-4"
      scrollEnabled
      hasTabs
    >
      {street && isSentElsewhere && (
        <>
          <BoxesSentElsewhere />
          <BaseText
            text={translate(
              isSubscriber ? 'header.editDeliveryAddress.nextOrders' : 'pageNames.deliveryAddress',
            )}
            classes="text-base text-center mt-6 mb-4"
          />
        </>
      )}
      {street ? (
        <EditDeliveryAddress userAddress={withUnit(street, unit)} />
      ) : (
        <EditPostalCode onSaved={close} />
      )}
      <ChangeNeedsCard leadsToCard classes="mt-4 rounded-md" />
    </ModalPage>
  );
}
