import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { DeliveryInfo } from './DeliveryInfo';
import { CardMayBeAsked } from '@/components/address/CardMayBeAsked';
import { ModalPage } from '@/components/frames/ModalPage';
import { MealsDetailsFooter } from '@/components/plans/summary/MealsDetailsFooter';
import { SummaryCard } from '@/components/plans/summary/SummaryCard';
import { PurchaseContext } from '@/hooks/plan/purchase';
import { useAppDispatch, useAppStore } from '@/hooks/store';
import { closing } from '@/navigation/closing';
import { contactOf } from '@/state/user/profileFields';
import type { RootState } from '@/state/contract';
import { clearUserError } from '@/state/user/actions';

const storedDetails = ({ userReducer: { address, user } }: RootState) => ({
  ...address,
  ...contactOf(user),
});

/** The address, contact details and first date of the new subscription. */
export function ReactivationUpdateAddress() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const store = useAppStore();
  // Only read once, because a newer record must not replace what is being typed.
  const [details] = useState(() => storedDetails(store.getState()));

  const close = () => navigation.dispatch(closing('ReactivationUpdateAddress'));

  return (
    <ModalPage
      testID="reactivation-address-screen"
      scrollEnabled
      hasTabs
      onClose={() => {
        dispatch(clearUserError());
        close();
      }}
    >
      <CardMayBeAsked classes="mb-3" />
      <SummaryCard>
        <PurchaseContext value="reactivation">
          <DeliveryInfo
            isEditing={!!details.id}
            defaultAddressData={details}
            handleSubmitRedirect={close}
            handleAddressEdit={close}
          />
        </PurchaseContext>
      </SummaryCard>
      <MealsDetailsFooter classes="mt-6" />
    </ModalPage>
  );
}
