/*
 * Wraps the address form in a modal page for the reactivation. It reads the address and contact
 * details from the store on each render and passes them down as defaults, so a change made
 * elsewhere reaches the open form. Saving, "Cancel" and the page's own close all end in the same
 * close action.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { DeliveryInfo } from './DeliveryInfo';
import { CardMayBeAsked } from '@/components/address/CardMayBeAsked';
import { ModalPage } from '@/components/frames/ModalPage';
import { MealsDetailsFooter } from '@/components/plans/summary/MealsDetailsFooter';
import { SummaryCard } from '@/components/plans/summary/SummaryCard';
import { PurchaseContext } from '@/hooks/plan/purchase';
import { useAppDispatch } from '@/hooks/store';
import { useCurrentAddress, useCurrentUser } from '@/hooks/user';
import { closing } from '@/navigation/closing';
import { contactOf } from '@/state/user/profileFields';
import { clearUserError } from '@/state/user/actions';

/** The address, contact details and first date of the new subscription. */
export function ReactivationUpdateAddress() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const address = useCurrentAddress();
  // Spread after the address in the defaults below, so where both have a field of the same name,
  // the contact's value is used.
  const contact = contactOf(useCurrentUser());
  // The fields stay the same while a first address is being saved.
  const [isEditing] = useState(!!address?.id);

  const close = () => navigation.dispatch(closing('ReactivationUpdateAddress'));

  return (
    <ModalPage
      testID="reactivation-address-screen"
      scrollEnabled
      hasTabs
      onClose={() => {
        // Only the page's own close clears the user error. "Cancel" and a finished save call close
        // directly and leave that state as it is.
        dispatch(clearUserError());
        close();
      }}
    >
      <CardMayBeAsked classes="mb-3" />
      <SummaryCard>
        <PurchaseContext value="reactivation">
          <DeliveryInfo
            isEditing={isEditing}
            defaultAddressData={{ ...address, ...contact }}
            handleSubmitRedirect={close}
            handleAddressEdit={close}
          />
        </PurchaseContext>
      </SummaryCard>
      <MealsDetailsFooter classes="mt-6" />
    </ModalPage>
  );
}
