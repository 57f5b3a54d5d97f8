import { useEffect, useEffectEvent, useState } from 'react';

import { toSubmittedAddress } from '@/components/address/submittedAddress';
import type { AddressFormValues } from '@/components/address/types';
import { useAppStore } from '@/hooks/store';
import {
  findRunningSave,
  showNotSavedToast,
  showSavedToast,
  useSave,
  type SavePlace,
} from '@/hooks/useSave';
import type { StoreAccess } from '@/state/contract';
import { followSession } from '@/state/login/followSession';
import { saveDelivery, type SaveResult } from './saveDelivery';

/** Without `editedId` it is a first entry, whose address is a new one. */
type Sent = [values: AddressFormValues, editedId?: number];

const DELIVERIES: SavePlace<Sent, SaveResult> = new WeakMap();

/** The page may have been left meanwhile, and opened again. */
export function isFirstEntryRunning(store: StoreAccess): boolean {
  const running = findRunningSave(DELIVERIES, store);
  return !!running && running.sent[1] === undefined;
}

interface SavedAddress {
  id: number;
  hasSignedOut: () => boolean;
}

/** Once the service has the address of a first entry, another try changes it and adds no second one. */
const savedAddresses = new WeakMap<StoreAccess, SavedAddress>();

async function saveOnce(store: StoreAccess, ...[values, editedId]: Sent): Promise<SaveResult> {
  const hasSignedOut = followSession(store);
  const known = savedAddresses.get(store);
  const addressId = editedId ?? (known?.hasSignedOut() ? undefined : known?.id);
  const result = await saveDelivery(store, toSubmittedAddress(values, addressId));
  if (result.addressId) savedAddresses.set(store, { id: result.addressId, hasSignedOut });
  return result;
}

/** Saves a valid form. `onSaved` also ends the save that was under way when the form was opened. */
export function useDeliverySave(
  editedId: number | undefined,
  onSaved: (isDateOffered: boolean) => void,
) {
  const store = useAppStore();
  const [cleared, setCleared] = useState<SaveResult>();

  const { save, isSaving, outcome } = useSave(
    (...sent: Sent) => saveOnce(store, ...sent),
    (result) => (result.outcome === 'saved' ? showSavedToast() : showNotSavedToast()),
    DELIVERIES,
  );
  const ending = outcome?.outcome;
  const isSaved = ending === 'saved';
  const end = useEffectEvent(() => onSaved(!!outcome?.isDateOffered));
  useEffect(() => {
    if (isSaved) end();
  }, [isSaved]);

  return {
    save: (values: AddressFormValues) => save(values, editedId),
    // A saved form stays busy until it is closed.
    isSaving: isSaving || isSaved,
    problem: isSaving || isSaved || outcome === cleared ? undefined : ending,
    clearProblem: () => setCleared(outcome),
  };
}
