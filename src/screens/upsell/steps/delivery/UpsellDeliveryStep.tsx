import { useState } from 'react';
import { View } from 'react-native';

import { Alert } from '@/components/kit/notices/Alert';
import { tailwind } from '@/components/kit/style';
import { MultiBoxPromo } from '@/components/plans/multiBox/MultiBoxPromo';
import { AlreadySubscribed } from '@/components/plans/subscribing/AlreadySubscribed';
import { MealsDetailsFooter } from '@/components/plans/summary/MealsDetailsFooter';
import { useAppSelector } from '@/hooks/store';
import { useCurrentUser } from '@/hooks/user';
import translate from '@/i18n';
import { isFlexSubscriber } from '@/state/delivery/subscriber';
import { UPSELL_STEPS } from '@/state/upsell/steps';
import type { UserModel } from '@/state/user/types';
import type { DeliveryStepProps } from '../../types';
import { AwaitedCustomer } from './AwaitedCustomer';
import { DeliveryInfo } from './DeliveryInfo';
import { DeliveryView } from './DeliveryView';
import { isDeliveryDataComplete } from './isDeliveryDataComplete';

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

type Mode = 'firstEntry' | 'edit' | 'summary' | 'updated';

function Details({
  user,
  params: { showEditDeliveryPage, redirectToStep },
  formDraft,
  goToNext,
  goToStep,
  scrollTo,
}: DeliveryStepProps & { user: UserModel }) {
  const address = useAppSelector((state) => state.userReducer.address);
  // A form stays until it has both its answers, also where the first one completes the data.
  const [mode, setMode] = useState<Mode>(() => {
    if (showEditDeliveryPage) return 'edit';
    return isDeliveryDataComplete(user, address) ? 'summary' : 'firstEntry';
  });

  const show = (next: Mode) => {
    setMode(next);
    scrollTo(0);
  };

  // Who has moved to where their date is not offered chooses another before they pay.
  const endEditing = (next: Mode, isDateOffered: boolean) =>
    redirectToStep && isDateOffered ? goToStep(redirectToStep, {}) : show(next);

  const { first_name, last_name, phone } = user;
  return (
    <View style={tailwind('px-4 pt-4 gap-3')}>
      {mode === 'firstEntry' && (
        <DeliveryInfo
          isEditing={false}
          defaultData={address ?? {}}
          formDraft={formDraft}
          onSaved={() => goToNext()}
        />
      )}
      {mode === 'edit' && (
        <DeliveryInfo
          isEditing
          defaultData={{ ...address, first_name, last_name, phone }}
          onSaved={(isDateOffered) => endEditing('updated', isDateOffered)}
          onCancel={() => endEditing('summary', true)}
        />
      )}
      {mode === 'updated' && (
        <Alert type="warn" showIcon={false} title={translate('deliveryAddress.alert.title')} />
      )}
      {(mode === 'summary' || mode === 'updated') && (
        <DeliveryView handleAddressEdit={() => show('edit')} goToNext={goToNext} />
      )}
      {mode !== 'edit' && <MealsDetailsFooter classes="mt-3 px-4" />}
    </View>
  );
}
