import { useNavigation } from '@react-navigation/native';

import { getTranslatedDeliveryDay } from '@/formatting/weekdays';
import { useAccountNavigation } from '@/hooks/navigation';
import { useRequest } from '@/hooks/useRequest';
import { closing } from '@/navigation/closing';
import { goToMain } from '@/navigation/navigationRef';
import type { SubscriptionChange } from '@/state/upsell/changeSubscription';
import { fetchAvailableInitialCycles } from '@/state/user/actions';
import { useSubscriptionChange } from '../deliveryDay/useSubscriptionChange';
import { findReschedule } from './findReschedule';

/** From the press on Save to the closed editor, by way of a question where an order would be lost. */
export function useEditorSave(postalCode?: string) {
  const navigation = useNavigation();
  const openInAccount = useAccountNavigation();
  const cycles = useRequest();
  const change = useSubscriptionChange();

  /** False when nothing was saved, and the customer is still where they were. */
  const send = async (wanted: SubscriptionChange): Promise<boolean> => {
    const outcome = await change.save(wanted);
    if (!outcome) return true;
    if (outcome.isSaved) {
      navigation.dispatch(closing('RescheduleModal', 'EditFlexSubscription'));
      if (outcome.isDayChanged) goToMain({ homeScreenProps: { isDeliveryDayChanged: true } });
    } else if (outcome.isDayChanged) {
      navigation.dispatch(closing('RescheduleModal'));
    }
    return outcome.isSaved || outcome.isDayChanged;
  };

  const save = async (wanted: SubscriptionChange) => {
    const { weekday } = wanted;
    change.clearFailure();
    cycles.clearError();
    if (!weekday) return void send(wanted);
    // Those that we hold may be missing, from before a cut-off, or of an address that was only typed.
    const answer = await cycles.send(fetchAvailableInitialCycles(postalCode));
    if (!answer?.ok) return undefined;
    const reschedule = findReschedule(weekday, answer.state.userReducer.user);
    if (!reschedule) return void send(wanted);
    return openInAccount('RescheduleModal', {
      ...reschedule,
      newDeliveryDay: getTranslatedDeliveryDay(weekday),
      handleDayChange: () => send(wanted),
    });
  };

  return {
    save,
    isBusy: cycles.isPending || change.isSaving,
    hasFailed: !!cycles.error || change.hasFailed,
  };
}
