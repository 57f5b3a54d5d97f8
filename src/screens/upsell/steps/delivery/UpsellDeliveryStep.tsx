/*
 * Decides what the delivery step shows. A flex subscriber gets a notice, a customer without a
 * record waits in AwaitedCustomer, and one whose past subscription is still being read sees the
 * same spinner for a limited time. After that, Details chooses between the form for a first entry,
 * the form for a correction and the read-only view. The correction is switched on and off through
 * the params of the step, so moving between view and form means going to this same step with other
 * params.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Alert } from '@/components/kit/notices/Alert';
import { tailwind } from '@/components/kit/style';
import { useWaitingDetails } from '@/components/payment/usePendingProfileUpdate';
import { MultiBoxPromo } from '@/components/plans/multiBox/MultiBoxPromo';
import { AlreadySubscribed } from '@/components/plans/subscribing/AlreadySubscribed';
import { MealsDetailsFooter } from '@/components/plans/summary/MealsDetailsFooter';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { useLatch } from '@/hooks/timing/useLatch';
import { useCurrentUser } from '@/hooks/user';
import translate from '@/i18n';
import { isFlexSubscriber } from '@/state/delivery/subscriber';
import { selectIsPastAwaited } from '@/state/upsell/selectors';
import { UPSELL_STEPS } from '@/state/upsell/steps';
import { contactOf } from '@/state/user/profileFields';
import type { UserModel } from '@/state/user/types';
import type { DeliveryStepProps, StepParams } from '../../types';
import { useHasLasted } from '../useHasLasted';
import { AwaitedCustomer, PreparingAccount } from './AwaitedCustomer';
import { DeliveryInfo } from './DeliveryInfo';
import { DeliveryView } from './DeliveryView';
import { isDeliveryDataComplete } from './isDeliveryDataComplete';
import { takeFirstDate } from './takeFirstDate';
import { isFirstEntryRunning } from './useDeliverySave';

/** After this time the customer can go on without the answer. */
const LONGEST_SEARCH = 8_000;

/** Who gets the first box, where and when. */
export function UpsellDeliveryStep({ showMultiBoxPromo = false, ...step }: DeliveryStepProps) {
  const user = useCurrentUser();
  // The past subscription tells their usual weekday. A quick press must not buy another one.
  const isPastAwaited = useAppSelector(selectIsPastAwaited);
  const isOverdue = useHasLasted(isPastAwaited, LONGEST_SEARCH);
  // Once true it stays true. The past subscription can be read again later, and without the latch
  // the spinner would then replace the details and unmount a form that is being filled in.
  const isKnown = useLatch(!!user?.id && (!isPastAwaited || isOverdue));
  // Comes after the hooks, because a customer can become a subscriber while this step is mounted.
  if (isFlexSubscriber(user)) return <AlreadySubscribed />;
  return (
    <View>
      {showMultiBoxPromo && <MultiBoxPromo showGetToKnowYou />}
      {!user?.id && (
        <AwaitedCustomer onSignedOut={() => step.goToStep(UPSELL_STEPS.CREATE_ACCOUNT)} />
      )}
      {!!user?.id && (isKnown ? <Details {...step} user={user} /> : <PreparingAccount />)}
    </View>
  );
}

/**
 * isFirstEntry is fixed when this mounts, while isEditing follows the params. A customer with
 * complete details therefore starts in the view and can go to the correction form and back.
 */
function Details({
  user,
  params = {},
  formDraft,
  goToNext,
  goToStep,
  scrollTo,
}: DeliveryStepProps & { user: UserModel }) {
  const { showEditDeliveryPage: isEditing, redirectToStep, isUpdated } = params;
  const address = useAppSelector((state) => state.userReducer.address);
  // Details that wait for a card. They are spread last into the defaults of both forms, so they
  // win over the stored ones: with 12 Maple Street stored and 9 Oak Street waiting, the form
  // begins with 9 Oak Street.
  const waiting = useWaitingDetails();
  // Needed as a whole, because the check for a running first entry reads it directly. That check
  // covers an entry that was sent before this component mounted.
  const store = useAppStore();
  // The form stays until both requests are answered, even if the data is complete after the first.
  const [isFirstEntry] = useState(
    () => !isEditing && (isFirstEntryRunning(store) || !isDeliveryDataComplete(user, address)),
  );

  // Replaces the params as a whole, so an empty object ends the correction. The page goes to its
  // top because its content is exchanged without a change of step.
  const show = (next: StepParams) => {
    goToStep(UPSELL_STEPS.DELIVERY, next);
    scrollTo(0);
  };

  // Ends a correction, saved or cancelled. A customer who came from the payment goes back there if
  // the date is kept, and otherwise sees the view with the new date. Cancelling passes true, since
  // nothing has changed.
  const endCorrection = (next: StepParams, isDateKept: boolean) => {
    // If the new address changes the date, show that before the payment.
    if (redirectToStep === UPSELL_STEPS.PAYMENT && isDateKept) goToStep(redirectToStep);
    else show(next);
  };

  return (
    <View style={tailwind('px-4 pt-4 gap-3')}>
      {isFirstEntry && (
        <DeliveryInfo
          isEditing={false}
          defaultData={{ ...address, ...waiting }}
          formDraft={formDraft}
          onSaved={() => {
            // Runs after a successful save, so a failed one leaves the customer on the form.
            takeFirstDate(store);
            goToNext();
          }}
        />
      )}
      {isEditing && (
        <DeliveryInfo
          isEditing
          defaultData={{ ...address, ...contactOf(user), ...waiting }}
          onSaved={(isDateKept) => endCorrection({ isUpdated: true }, isDateKept)}
          onCancel={() => endCorrection({}, true)}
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
