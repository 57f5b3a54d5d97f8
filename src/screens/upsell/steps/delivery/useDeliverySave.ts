import { useState } from 'react';

import { toSubmittedAddress } from '@/components/address/submittedAddress';
import type { AddressFormValues } from '@/components/address/types';
import { useAppStore } from '@/hooks/store';
import { showNotSavedToast, showSavedToast, useSave } from '@/hooks/useSave';
import type { StoreAccess } from '@/state/contract';
import { followSession } from '@/state/login/followSession';
import { saveDelivery, type SaveResult } from './saveDelivery';

interface LastSave {
  hasSignedOut: () => boolean;
  kind: 'firstEntry' | 'correction';
  /** While it is under way. */
  result?: Promise<SaveResult>;
  /** Of the address, once the service has it: another try changes it and adds no second one. */
  addressId?: number;
}

/** It belongs to the sign-up and not to the page, which may be left and opened again meanwhile. */
const lastSaves = new WeakMap<StoreAccess, LastSave>();

function lastSaveIn(store: StoreAccess): LastSave | undefined {
  const last = lastSaves.get(store);
  return last?.hasSignedOut() ? undefined : last;
}

/** What the sign-up is still saving. */
export function runningSaveIn(store: StoreAccess): LastSave['kind'] | undefined {
  const last = lastSaveIn(store);
  return last?.result && last.kind;
}

/** Gives the outcome of the one that is under way, where there is one. */
function saveOnce(store: StoreAccess, values: AddressFormValues, editedId?: number) {
  const last = lastSaveIn(store);
  if (last?.result) return last.result;
  const save: LastSave = {
    hasSignedOut: followSession(store),
    kind: editedId ? 'correction' : 'firstEntry',
    addressId: editedId ?? last?.addressId,
  };
  lastSaves.set(store, save);
  save.result = saveDelivery(store, toSubmittedAddress(values, save.addressId)).then((result) => {
    save.addressId = result.addressId ?? save.addressId;
    save.result = undefined;
    return result;
  });
  return save.result;
}

/** Saves a valid form. Without `editedId` its address is a new one. */
export function useDeliverySave(editedId: number | undefined) {
  const store = useAppStore();
  const [problem, setProblem] = useState<Exclude<SaveResult['outcome'], 'saved'>>();

  const saving = useSave(
    (values: AddressFormValues) => saveOnce(store, values, editedId),
    ({ outcome }) => (outcome === 'saved' ? showSavedToast() : showNotSavedToast()),
  );

  const save = async (values: AddressFormValues): Promise<SaveResult | undefined> => {
    setProblem(undefined);
    const result = await saving.save(values);
    if (result && result.outcome !== 'saved') setProblem(result.outcome);
    return result;
  };

  return {
    save,
    // A saved form stays busy until it is closed.
    isSaving: saving.isSaving || saving.outcome?.outcome === 'saved',
    problem,
    clearProblem: () => setProblem(undefined),
  };
}
