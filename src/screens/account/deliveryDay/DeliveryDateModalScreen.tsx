/*
 * Asks for a new delivery day in an overlay and saves it. The selected day is worked out anew on
 * each render from the choice made here, the last request and the store, and is then matched
 * against the days on offer. The overlay closes after a successful save, or when the store says
 * that the change is no longer needed.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';

import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { OverlayContentContainer } from '@/components/kit/overlays/OverlayContentContainer';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { useScheduledSubscription } from '@/hooks/plan';
import { useAppSelector, useAppStore } from '@/hooks/store';
import type { SavePlace } from '@/hooks/useSave';
import translate from '@/i18n';
import { closing } from '@/navigation/closing';
import {
  changeSubscription,
  type ChangeOutcome,
  type SubscriptionChange,
} from '@/state/upsell/changeSubscription';
import { mustChangeDeliveryDay } from '@/state/user/mustChangeDeliveryDay';
import { ChangeFailure } from './ChangeFailure';
import { DayField } from './DayField';
import { findDay, selectDayOptions } from './dayOptions';
import { useSubscriptionChange } from './useSubscriptionChange';

/**
 * Belongs to the module and not to the screen, so a screen that is opened again gets the same map.
 */
const CHANGES: SavePlace<SubscriptionChange, ChangeOutcome> = new WeakMap();

/** Opens when we no longer deliver on the subscription's day. */
export function DeliveryDateModalScreen() {
  const navigation = useNavigation();
  const subscriptionId = useScheduledSubscription()?.id;
  const options = useAppSelector(selectDayOptions);
  const earlierDay = useAppSelector((state) => state.userReducer.deliveryDay);
  const isNeeded = useAppSelector((state) => mustChangeDeliveryDay(state.userReducer.user));
  // Keeps the value from the first render. Only a change from needed to not needed closes the
  // screen by itself.
  const [wasNeeded] = useState(isNeeded);
  const [chosen, setChosen] = useState<string>();
  const store = useAppStore();
  const close = () => navigation.dispatch(closing('DeliveryDateModal'));
  const { save, isSaving, outcome, sentBefore } = useSubscriptionChange({
    task: (wanted: SubscriptionChange) => changeSubscription(store, wanted),
    onEnd: ({ isSaved }) => isSaved && close(),
    place: CHANGES,
  });
  // Before there is an outcome this is false, so the failure doesn't show while the first request
  // is running.
  const hasFailed = outcome?.isSaved === false;
  // A choice made here comes first, then the day of the last request. If THURSDAY was sent and
  // nothing has been chosen since, THURSDAY shows even while the store still has MONDAY.
  const day = chosen ?? sentBefore?.weekday ?? earlierDay;
  // If that day isn't on offer, the first option is selected instead. Without options this is
  // undefined, and Save sends nothing.
  const weekday = (findDay(options, day) ?? options[0])?.weekday;

  // Not needed any more after a newer record, or after signing out.
  const closeSettled = useEffectEvent(close);
  // closeSettled is an effect event, so it isn't a dependency. The function close is new on each
  // render and would run the effect each time.
  useEffect(() => {
    if (wasNeeded && !isNeeded) closeSettled();
  }, [wasNeeded, isNeeded]);

  return (
    <View style={[tailwind('flex-1 px-4'), BACKDROP]}>
      <OverlayContentContainer
        containerTestID="delivery-date-modal"
        classes="py-8 gap-3"
        // If saving keeps failing, the customer must still be able to use the app.
        isCloseEnabled={hasFailed || !isNeeded}
        onOverlayClose={close}
      >
        <TitleText
          role="heading"
          text={translate('deliveryDateSelectorModal.chooseDeliveryDate')}
          classes="text-lg text-center px-4"
        />
        <Fieldset isSaving={isSaving}>
          <DayField options={options} weekday={weekday} onChange={setChosen} />
        </Fieldset>
        {hasFailed && <ChangeFailure />}
        <ButtontWithLoader
          testID="delivery-day-save"
          isLoading={isSaving}
          onPress={() => {
            if (subscriptionId && weekday) save({ subscriptionId, weekday });
          }}
        >
          {translate('buttons.save')}
        </ButtontWithLoader>
      </OverlayContentContainer>
    </View>
  );
}

const BACKDROP = { backgroundColor: 'rgba(0, 0, 0, 0.6)' };
