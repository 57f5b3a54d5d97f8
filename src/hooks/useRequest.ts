import { useState } from 'react';
import { ask, type Answer } from '@/state/ask';
import type { Failure, FetchAction } from '@/state/contract';
import { followSession } from '@/state/login/followSession';
import { useAppStore } from './store';
import { useOneAtATime } from './timing/useOneAtATime';
import { useIsMounted } from './useIsMounted';

interface OwnRequest {
  /**
   * Gives the answer to this very request. Gives nothing when there is nothing to react to: one is
   * still under way, so this one was not sent, or the component has gone meanwhile, or the customer.
   */
  send: (request: FetchAction) => Promise<Answer | undefined>;
  isPending: boolean;
  /** Why the last one failed, until the next is sent. */
  error?: Failure;
  clearError: () => void;
}

/** For a screen that does something when its request ends: goes back, shows a banner, asks on. */
export function useRequest(): OwnRequest {
  const store = useAppStore();
  const [isPending, setPending] = useState(false);
  const [error, setError] = useState<Failure>();
  const isMounted = useIsMounted();

  const send = useOneAtATime(async (request: FetchAction) => {
    setPending(true);
    setError(undefined);
    const hasSignedOut = followSession(store);
    const answer = await ask(store, request);
    if (!isMounted()) return undefined;
    setPending(false);
    if (answer.ok) return answer;
    if (hasSignedOut()) return undefined;
    setError(answer.error);
    return answer;
  });

  return { send, isPending, error, clearError: () => setError(undefined) };
}
