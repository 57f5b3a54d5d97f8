import { useRef, useState } from 'react';

import { toSubmittedAddress } from '@/components/address/submittedAddress';
import type { AddressFormValues } from '@/components/address/types';
import { useAppStore } from '@/hooks/store';
import { tellNotSaved, tellSaved, useSave } from '@/hooks/useSave';
import { saveDelivery, type SaveResult } from './saveDelivery';

/** Saves a valid form. Without `editedId` its address is a new one. */
export function useDeliverySave(editedId: number | undefined) {
  const store = useAppStore();
  const [problem, setProblem] = useState<Exclude<SaveResult['outcome'], 'saved'>>();
  const addressId = useRef(editedId);

  const saving = useSave(
    async (values: AddressFormValues): Promise<SaveResult> => {
      const result = await saveDelivery(store, toSubmittedAddress(values, addressId.current));
      addressId.current = result.addressId ?? addressId.current;
      return result;
    },
    ({ outcome }) => (outcome === 'saved' ? tellSaved() : tellNotSaved()),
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
