import { useEffect, useSyncExternalStore } from 'react';

import { crashReporter } from '@/services/crashReporter';
import { payment } from '@/services/payment';
import { toError } from '@/utilities/toError';
import { withTimeout } from '@/utilities/withTimeout';

type Status = 'idle' | 'starting' | 'ready' | 'failed';

let status: Status = 'idle';
const listeners = new Set<() => void>();

function setStatus(next: Status) {
  status = next;
  for (const listener of listeners) listener();
}

function listen(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Starts the provider once for all, and again only after a start that failed. */
export function initializeStripe(): void {
  if (status === 'starting' || status === 'ready') return;
  setStatus('starting');
  withTimeout(payment.initialise()).then(
    () => setStatus('ready'),
    (error: unknown) => {
      crashReporter.recordError(toError(error), 'Starting the payment provider');
      setStatus('failed');
    },
  );
}

/** For whoever is about to ask for a card or a wallet: starts the provider and tells how far it is. */
export function usePaymentProvider(): Status {
  useEffect(() => initializeStripe(), []);
  return useSyncExternalStore(listen, () => status);
}
