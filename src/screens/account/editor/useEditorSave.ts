import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { getTranslatedDeliveryDay } from '@/formatting/weekdays';
import { useAccountNavigation } from '@/hooks/navigation';
import { useAppStore } from '@/hooks/store';
import type { SavePlace } from '@/hooks/useSave';
import { closing } from '@/navigation/closing';
import { goToMain } from '@/navigation/goToMain';
import { ask } from '@/state/ask';
import type { StoreAccess } from '@/state/contract';
import {
  changeSubscription,
  type ChangeOutcome,
  type SubscriptionChange,
} from '@/state/upsell/changeSubscription';
import { fetchAvailableInitialCycles } from '@/state/user/actions';
import { selectAvailableDeliveryDates } from '@/state/user/cycles';
import { useSubscriptionChange } from '../deliveryDay/useSubscriptionChange';
import { findReschedule, selectNextDelivery, type Reschedule } from './findReschedule';

interface EditorChange extends SubscriptionChange {
  postalCode?: string;
  /** The customer has confirmed that the new day cancels an order. Failures are shown in that dialog. */
  confirmed?: { onFailure: () => void };
}

interface EditorOutcome extends ChangeOutcome {
  /** Nothing was saved, because the new day would cancel this order. */
  reschedule?: Reschedule;
}

const CHANGES: SavePlace<EditorChange, EditorOutcome> = new WeakMap();

async function changeUnlessItCostsAnOrder(
  store: StoreAccess,
  { postalCode, confirmed, ...change }: EditorChange,
): Promise<EditorOutcome> {
  if (!change.weekday || confirmed) return changeSubscription(store, change);
  // The dates in the store may be missing, or from before a cut-off.
  const { ok, state } = await ask(store, fetchAvailableInitialCycles(postalCode));
  if (!ok) return { isSaved: false };
  const cycles = selectAvailableDeliveryDates(state, postalCode);
  const reschedule = findReschedule(change.weekday, cycles, selectNextDelivery(state));
  return reschedule ? { isSaved: false, reschedule } : changeSubscription(store, change);
}

/** Saves the changes and closes the editor. If the new day would cancel an order, it asks first. */
export function useEditorSave() {
  const store = useAppStore();
  const navigation = useNavigation();
  const openInAccount = useAccountNavigation();

  const [isToldElsewhere, setToldElsewhere] = useState(false);
  const { save, outcome, isSaving } = useSubscriptionChange({
    task: (wanted: EditorChange) => changeUnlessItCostsAnOrder(store, wanted),
    onEnd: ({ isSaved, newDay, reschedule }, { sent: wanted, isHere, isOwn }) => {
      if (isSaved) navigation.dispatch(closing('RescheduleModal', 'EditFlexSubscription'));
      else if (newDay) navigation.dispatch(closing('RescheduleModal'));
      else wanted.confirmed?.onFailure();
      if (isHere && isSaved && newDay) {
        goToMain({ homeScreenProps: { isDeliveryDayChanged: true } });
      }
      // An editor that was opened again doesn't ask about the earlier changes. If it has been left since, a toast
      // tells of them.
      setToldElsewhere(isOwn ? !!reschedule : !isHere);
      if (reschedule && isOwn && isHere) {
        openInAccount('RescheduleModal', {
          ...reschedule,
          newDeliveryDay: getTranslatedDeliveryDay(wanted.weekday),
          handleDayChange: (onFailure) => save({ ...wanted, confirmed: { onFailure } }),
        });
      }
    },
    place: CHANGES,
  });

  return {
    save,
    isBusy: isSaving,
    hasFailed: outcome?.isSaved === false && !isToldElsewhere,
    isDayChanged: !!outcome?.newDay,
  };
}
