import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useState } from 'react';

import { showErrorToast } from '@/components/kit/toasts';
import { useAccountNavigation } from '@/hooks/navigation';
import { useAppStore } from '@/hooks/store';
import { useOneAtATime } from '@/hooks/timing/useOneAtATime';
import { useIsShown } from '@/hooks/useIsShown';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { whenProfileUpdated } from '@/state/payment/applyPendingProfileUpdate';
import type { SubmittedAddress } from '../types';
import { handleProfileUpdate } from './handleProfileUpdate';

interface Options {
  /** The form has done its work: the service has the change or, in a reactivation, the card step. */
  onDone?: () => void;
  isReactivation?: boolean;
}

/** Saves a form of address and contact, says when that fails, and leads to the card where needed. */
export function useProfileUpdate({ onDone, isReactivation = false }: Options) {
  const store = useAppStore();
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const openAccount = useAccountNavigation();
  const isShown = useIsShown();
  const [isSaving, setSaving] = useState(false);

  const askForCard = () => {
    const params = { directToEditScreen: true, isAddressValidation: true };
    if (isReactivation) {
      // First, or a step that closes by going back would close the card's.
      onDone?.();
      openAccount('ReactivationUpdatePayment', params);
      return;
    }
    // The form waits beneath with what was typed, for who turns back or whose change fails.
    const onCardSaved = async () => {
      if ((await whenProfileUpdated()) && isShown()) onDone?.();
    };
    navigation.navigate('UserPayment', { ...params, onCardSaved: () => void onCardSaved() });
  };

  const save = useOneAtATime(async (values: SubmittedAddress) => {
    setSaving(true);
    const outcome = await handleProfileUpdate(store, values);
    // Also for who has left meanwhile, believing it saved. At the bottom it would cover "Save".
    if (outcome === 'failed') {
      showErrorToast({ text: translate('failure.notSaved'), position: 'top' });
    }
    if (!isShown()) return;
    setSaving(false);
    if (outcome === 'saved') onDone?.();
    if (outcome === 'needsCard') askForCard();
  });

  return { save, isSaving };
}
