import { useNavigation } from '@react-navigation/native';

import { showErrorToast, showSuccessToast } from '@/components/kit/toasts';
import { getTranslatedDayOfWeek, getTranslatedDeliveryDay } from '@/formatting/weekdays';
import { useAccountNavigation } from '@/hooks/navigation';
import { useIsShown } from '@/hooks/useIsShown';
import { useRequest } from '@/hooks/useRequest';
import translate from '@/i18n';
import { getLanguageCode, LANGUAGES } from '@/i18n/language';
import { closing } from '@/navigation/closing';
import { goToMain } from '@/navigation/navigationRef';
import type { SubscriptionChange } from '@/state/upsell/changeSubscription';
import { fetchAvailableInitialCycles } from '@/state/user/actions';
import { useSubscriptionChange } from '../deliveryDay/useSubscriptionChange';
import { findReschedule } from './findReschedule';

const tellOfFailure = () => showErrorToast({ text: translate('failure.notSaved') });

function tellOfNewDay(weekday: string): void {
  const day = getTranslatedDayOfWeek(weekday, LANGUAGES.EN, getLanguageCode());
  showSuccessToast(translate('rollingRock.deliveryDayChangedOne') + day);
}

/** From the press on Save to the closed editor, by way of a question where an order would be lost. */
export function useEditorSave(postalCode?: string) {
  const navigation = useNavigation();
  const openInAccount = useAccountNavigation();
  const cycles = useRequest();
  const change = useSubscriptionChange();
  const isShown = useIsShown();
  /** Nobody is fetched back from another tab, but they hear there how it went. */
  const isElsewhere = () => navigation.getParent()?.isFocused() === false;

  /** False when nothing was saved, and the customer is still where they were. */
  const send = async (wanted: SubscriptionChange): Promise<boolean> => {
    const outcome = await change.save(wanted);
    if (!outcome) return true;
    const hasLeft = isElsewhere();
    if (outcome.isSaved) {
      navigation.dispatch(closing('RescheduleModal', 'EditFlexSubscription'));
      if (outcome.isDayChanged && wanted.weekday && hasLeft) tellOfNewDay(wanted.weekday);
      else if (outcome.isDayChanged) goToMain({ homeScreenProps: { isDeliveryDayChanged: true } });
    } else {
      if (outcome.isDayChanged) navigation.dispatch(closing('RescheduleModal'));
      if (hasLeft) tellOfFailure();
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
    const reschedule = answer?.ok && findReschedule(weekday, answer.state.userReducer.user);
    if (answer?.ok && !reschedule) return void send(wanted);
    // Who has left meanwhile believes it saved, and the question would tear them from the page they are on.
    if (!isShown() || isElsewhere()) return tellOfFailure();
    if (!reschedule) return undefined;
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
