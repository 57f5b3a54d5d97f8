import { useNavigation, type NavigationProp } from '@react-navigation/native';

import { useAccountNavigation } from '@/hooks/navigation';
import { useAppStore } from '@/hooks/store';
import { useIsMounted } from '@/hooks/useIsMounted';
import { showNotSavedToast, showSavedToast, useSave, type SavePlace } from '@/hooks/useSave';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { toast } from '@/services/toast';
import { defaultsOf } from '../submittedAddress';
import type { SubmittedAddress } from '../types';
import { handleProfileUpdate, type ProfileOutcome } from './handleProfileUpdate';

interface Options {
  /**
   * The form has done its work: the service has the change or, in a reactivation, the card step. Or the
   * change was cancelled on the card's page.
   */
  onDone?: () => void;
  isReactivation?: boolean;
}

const UPDATES: SavePlace<SubmittedAddress, ProfileOutcome> = new WeakMap();

const TOLD: Record<ProfileOutcome, () => void> = {
  saved: showSavedToast,
  needsCard: () => toast.show({ type: 'info', text: translate('paymentForm.changeNeedsCard') }),
  notServed: () => showNotSavedToast(translate('signUpSteps.notServed')),
  failed: showNotSavedToast,
  onlyContactSaved: () => showNotSavedToast(translate('failure.onlyContactSaved')),
  onlyAddressSaved: () => showNotSavedToast(translate('failure.onlyAddressSaved')),
};

/** Saves a form of address and contact, says when that fails, and leads to the card where needed. */
export function useProfileUpdate({ onDone, isReactivation = false }: Options) {
  const store = useAppStore();
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const openAccount = useAccountNavigation();
  const isMounted = useIsMounted();

  const askForCard = () => {
    const params = { directToEditScreen: true, isAddressValidation: true };
    if (isReactivation) {
      // First, or a step that closes by going back would close the card's.
      onDone?.();
      openAccount('ReactivationUpdatePayment', params);
      return;
    }
    // The form stays beneath with what was typed, in case the customer turns back or the change fails.
    const onClosed = () => {
      if (!store.getState().paymentReducer.pendingProfileUpdate && isMounted()) onDone?.();
    };
    navigation.navigate('UserPayment', { ...params, onClosed });
  };

  const { save, isSaving, sentBefore } = useSave({
    task: (values: SubmittedAddress) => handleProfileUpdate(store, values),
    onEnd: (outcome, { isHere }) => {
      if (outcome === 'saved') onDone?.();
      if (!isHere) return;
      if (outcome === 'needsCard') askForCard();
      // The form closes after a success, and marks the fields of a place that is not served.
      else if (outcome !== 'saved' && outcome !== 'notServed') TOLD[outcome]();
    },
    tellWhoLeft: (outcome) => TOLD[outcome](),
    place: UPDATES,
  });

  return {
    save,
    isSaving,
    /** What the form begins with in place of what is stored, when it is opened again meanwhile. */
    defaultsSent: sentBefore && defaultsOf(sentBefore),
  };
}
