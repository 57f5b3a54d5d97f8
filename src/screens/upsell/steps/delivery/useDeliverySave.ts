import { useRef, useState } from 'react';

import { toSubmittedAddress } from '@/components/address/submittedAddress';
import type { AddressFormValues } from '@/components/address/types';
import { showErrorToast } from '@/components/kit/toasts';
import { useAppStore } from '@/hooks/store';
import { useOneAtATime } from '@/hooks/timing/useOneAtATime';
import { useIsShown } from '@/hooks/useIsShown';
import translate from '@/i18n';
import { saveDelivery, type SaveResult } from './saveDelivery';

/** Saves a valid form. Without `editedId` its address is a new one. */
export function useDeliverySave(editedId: number | undefined) {
  const store = useAppStore();
  const isShown = useIsShown();
  const [isSaving, setSaving] = useState(false);
  const [problem, setProblem] = useState<Exclude<SaveResult['outcome'], 'saved'>>();
  const addressId = useRef(editedId);

  /** Gives nothing for a second press, or when the form has gone. */
  const save = useOneAtATime(async (values: AddressFormValues): Promise<SaveResult | undefined> => {
    setSaving(true);
    setProblem(undefined);
    const result = await saveDelivery(store, toSubmittedAddress(values, addressId.current));
    addressId.current = result.addressId ?? addressId.current;
    const { outcome } = result;
    if (!isShown()) {
      // They have left believing it saved.
      if (outcome !== 'saved') showErrorToast({ text: translate('failure.notSaved') });
      return undefined;
    }
    // A saved form stays busy until it is closed.
    if (outcome !== 'saved') {
      setSaving(false);
      setProblem(outcome);
    }
    return result;
  });

  return { save, isSaving, problem, clearProblem: () => setProblem(undefined) };
}
