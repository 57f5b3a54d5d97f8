import { useState } from 'react';

import type { SubmittedAddress } from '@/components/address/types';
import { useAppStore } from '@/hooks/store';
import {
  latestSave,
  showNotSavedToast,
  showSavedToast,
  useSave,
  type SavePlace,
} from '@/hooks/useSave';
import translate from '@/i18n';
import type { StoreAccess } from '@/state/contract';
import { loseFirstDate } from '@/state/upsell/actions';
import { saveDelivery, type SaveResult } from './saveDelivery';

export const PROBLEMS = {
  failed: 'failure.notSaved',
  onlyContactSaved: 'failure.onlyContactSaved',
  onlyAddressSaved: 'failure.onlyAddressSaved',
  notServed: 'signUpSteps.notServed',
  dateClosed: 'deliveryAddress.dates.closed',
  noDate: 'deliveryAddress.dates.none',
} as const;

const DELIVERIES: SavePlace<SubmittedAddress, SaveResult> = new WeakMap();

/** Whether the details that a newcomer entered are still on their way. */
export function isFirstEntryRunning(store: StoreAccess): boolean {
  const latest = latestSave(DELIVERIES, store);
  return !!latest?.isRunning && !latest.sent.id;
}

/** Saves a valid form. An address without `id` is a new one. */
export function useDeliverySave(onSaved: (result: SaveResult) => void) {
  const store = useAppStore();
  const [outdated, setOutdated] = useState<SaveResult>();

  const { save, isSaving, outcome, sentBefore } = useSave({
    task: async (address: SubmittedAddress) => {
      // Another try changes what the last one has stored, and adds no second address.
      const id = address.id ?? latestSave(DELIVERIES, store)?.outcome?.addressId;
      const result = await saveDelivery(store, { ...address, id }, !address.id);
      return { ...result, addressId: result.addressId ?? id };
    },
    onEnd: (result) => {
      if (result.outcome === 'saved') onSaved(result);
      // They have gone on with it: the field says what has become of it, beside the new one.
      if (result.closedDate) store.dispatch(loseFirstDate('signup', result.closedDate));
    },
    tellWhoLeft: ({ outcome }) =>
      outcome === 'saved' ? showSavedToast() : showNotSavedToast(translate(PROBLEMS[outcome])),
    place: DELIVERIES,
  });

  const problem = outcome?.outcome === 'saved' ? undefined : outcome?.outcome;
  return {
    save,
    sentBefore,
    /** A saved form stays busy until it is closed. */
    isSaving: isSaving || outcome?.outcome === 'saved',
    problem: isSaving || outcome === outdated ? undefined : problem,
    clearProblem: () => setOutdated(outcome),
  };
}
