import { useState } from 'react';
import { View } from 'react-native';

import { Alert } from '@/components/kit/notices/Alert';
import { tailwind } from '@/components/kit/style';
import { MultiBoxPromo } from '@/components/plans/multiBox/MultiBoxPromo';
import { AlreadySubscribed } from '@/components/plans/subscribing/AlreadySubscribed';
import { MealsDetailsFooter } from '@/components/plans/summary/MealsDetailsFooter';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { useCurrentUser } from '@/hooks/user';
import translate from '@/i18n';
import { isFlexSubscriber } from '@/state/delivery/subscriber';
import { UPSELL_STEPS } from '@/state/upsell/steps';
import { contactOf } from '@/state/user/profileFields';
import type { UserModel } from '@/state/user/types';
import type { DeliveryStepProps, StepParams } from '../../types';
import { AwaitedCustomer } from './AwaitedCustomer';
import { DeliveryInfo } from './DeliveryInfo';
import { DeliveryView } from './DeliveryView';
import { isDeliveryDataComplete } from './isDeliveryDataComplete';
import { isFirstEntryRunning } from './useDeliverySave';

/** To whom, where and when the first box goes. */
export function UpsellDeliveryStep({ showMultiBoxPromo = false, ...step }: DeliveryStepProps) {
  const user = useCurrentUser();
  if (isFlexSubscriber(user)) return <AlreadySubscribed />;
  return (
    <View>
      {showMultiBoxPromo && <MultiBoxPromo showGetToKnowYou />}
      {user?.id ? (
        <Details {...step} user={user} />
      ) : (
        <AwaitedCustomer onSignedOut={() => step.goToStep(UPSELL_STEPS.CREATE_ACCOUNT)} />
      )}
    </View>
  );
}

function Details({
  user,
  params = {},
  formDraft,
  goToNext,
  goToStep,
  goBack,
  scrollTo,
}: DeliveryStepProps & { user: UserModel }) {
  const { showEditDeliveryPage: isEditing, redirectToStep, isUpdated } = params;
  const address = useAppSelector((state) => state.userReducer.address);
  const store = useAppStore();
  // A form stays until it has both its answers, also where the first one completes the data.
  const [isFirstEntry] = useState(
    () => !isEditing && (isFirstEntryRunning(store) || !isDeliveryDataComplete(user, address)),
  );

  const show = (next: StepParams) => {
    goToStep(UPSELL_STEPS.DELIVERY, next);
    scrollTo(0);
  };

  const endCorrection = (isDateOffered: boolean) => {
    // Who has moved to where their date is not offered chooses another before they pay.
    if (redirectToStep === UPSELL_STEPS.PAYMENT && isDateOffered) goToStep(redirectToStep);
    else show({ isUpdated: true });
  };

  return (
    <View style={tailwind('px-4 pt-4 gap-3')}>
      {isFirstEntry && (
        <DeliveryInfo
          isEditing={false}
          defaultData={address ?? {}}
          formDraft={formDraft}
          onSaved={() => goToNext()}
        />
      )}
      {isEditing && (
        <DeliveryInfo
          isEditing
          defaultData={{ ...address, ...contactOf(user) }}
          onSaved={endCorrection}
          onCancel={goBack}
        />
      )}
      {isUpdated && (
        <Alert type="warn" showIcon={false} title={translate('deliveryAddress.alert.title')} />
      )}
      {!isFirstEntry && !isEditing && (
        <DeliveryView
          handleAddressEdit={() =>
            show({ showEditDeliveryPage: true, redirectToStep: UPSELL_STEPS.DELIVERY })
          }
          goToNext={goToNext}
        />
      )}
      {!isEditing && <MealsDetailsFooter classes="mt-3 px-4" />}
    </View>
  );
}
