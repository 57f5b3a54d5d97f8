/*
 * Lets a subscriber change the delivery day and the plan in one form, and saves only what differs
 * from the subscription. On each render the choices are compared with the store, which gives
 * newDay and newPlan. These enable the Save button and are what submit hands to useEditorSave. A
 * plan that the choice refuses stops the whole save, including a new day.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { Divider } from '@/components/kit/layout/Divider';
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { UseSelectedPlan, type SelectedPlanProps } from '../planChoice/UseSelectedPlan';
import { useScheduledSubscription } from '@/hooks/plan';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useCloseScreen } from '@/hooks/useCloseScreen';
import translate from '@/i18n';
import { DEFAULT_PLAN_TYPE } from '@/state/upsell/constants';
import { selectRunningPlan } from '@/state/upsell/ownPlan';
import { selectCurrentPlan } from '@/state/upsell/selectors';
import { fetchEarliestUserDeliveryDate } from '@/state/user/actions';
import { isSameId } from '@/utilities/text';
import { ChangeFailure } from '../deliveryDay/ChangeFailure';
import { DayField } from '../deliveryDay/DayField';
import { findDay, selectDayOptions } from '../deliveryDay/dayOptions';
import { CancelOrConfirm } from '../planChoice/CancelOrConfirm';
import { usePlanChoice } from '../planChoice/usePlanChoice';
import { EditorPage } from './EditorPage';
import { PlanFields } from './PlanFields';
import { useEditorSave } from './useEditorSave';

/**
 * Editor can be used above its definition because function declarations are hoisted. As a const it
 * would fail here when the module loads.
 */
export const FlexSubscriptionDetailsEdit = UseSelectedPlan(Editor, selectRunningPlan);

function Editor(selection: SelectedPlanProps) {
  const close = useCloseScreen();
  const dispatch = useAppDispatch();
  const subscription = useScheduledSubscription();
  const postalCode = useAppSelector((state) => state.userReducer.user?.default_postal_code);
  const days = useAppSelector(selectDayOptions);
  const { currentPlan: ownPlan } = useAppSelector(selectCurrentPlan);
  const choice = usePlanChoice({ selection, ownPlan, firstFamily: DEFAULT_PLAN_TYPE });
  const { save, isBusy, hasFailed, isDayChanged } = useEditorSave();
  const [chosenDay, setChosenDay] = useState<string>();
  const [isRefused, setRefused] = useState(false);
  // Setting state during the render makes React render again at once, so the error goes as soon as
  // the number of meals is valid. The check of isRefused keeps this from looping.
  if (isRefused && !choice.isCountInvalid) setRefused(false);

  useEffect(() => {
    if (postalCode) dispatch(fetchEarliestUserDeliveryDate(postalCode));
  }, [dispatch, postalCode]);

  // In capitals like the options. Otherwise "Monday" and "MONDAY" would count as different days,
  // and the customer's own day would be sent as a new one.
  const ownDay = subscription?.delivery_day?.toUpperCase();
  const weekday = findDay(days, chosenDay)?.weekday ?? ownDay;
  // With MONDAY as the own day, choosing THURSDAY gives THURSDAY here. Choosing MONDAY again gives
  // undefined, and so does a chosen day that is no longer on offer, because weekday then falls
  // back to the own day.
  const newDay = weekday === ownDay ? undefined : weekday;
  const { id, planTag } = choice.plan ?? {};
  // The customer's own plan counts as no change. If only the day was saved, newDay disappears once
  // the store has the new day, and the next save sends the plan alone.
  const newPlan = id && !isSameId(id, subscription?.product?.id) ? { id, planTag } : undefined;

  const submit = () => {
    // The button stays enabled while the number of meals is invalid, so that a press gets here and
    // shows the error instead of doing nothing.
    if (choice.isRefused()) setRefused(true);
    else if (subscription?.id && (newDay || newPlan)) {
      save({ subscriptionId: subscription.id, weekday: newDay, plan: newPlan, postalCode });
    }
  };

  // Below the page, or a change would look saved as soon as it is made.
  const buttons = (
    <>
      {(hasFailed || isRefused) && <ChangeFailure isDayChanged={isDayChanged && !isRefused} />}
      <CancelOrConfirm
        testID="edit-subscription"
        confirmText={translate('buttons.save')}
        canConfirm={!!newDay || !!newPlan || choice.isCountInvalid}
        isBusy={isBusy}
        onCancel={close}
        onConfirm={submit}
      />
    </>
  );
  return (
    <EditorPage footer={buttons}>
      <TitleText
        role="heading"
        text={translate('flexSubscriptionDetails.subscription.title')}
        classes="text-xl mt-2"
      />
      <Alert
        type={TYPES.ALERT}
        desc={translate('subscriptions.editPlanFrequency.warning')}
        numberOfLines={0}
        alertStyleClasses="my-3 rounded-md"
      />
      <View style={tailwind('p-4 bg-white border border-gray-300 rounded-md')}>
        <Fieldset isSaving={isBusy} classes="gap-5">
          <View>
            <TitleText text={translate('deliveryAddress.labels.deliveryDay')} classes="text-lg" />
            <DayField options={days} weekday={weekday} onChange={setChosenDay} />
          </View>
          <Divider />
          <PlanFields choice={choice} />
        </Fieldset>
      </View>
    </EditorPage>
  );
}
