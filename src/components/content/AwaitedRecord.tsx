import type { ReactNode } from 'react';

import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { useAppSelector } from '@/hooks/store';
import { useReloadUser } from '@/hooks/useReloadUser';
import { STATES } from '@/state/contract';
import { selectHasUserFailed } from '@/state/user/selectHasUserFailed';

/**
 * Stands in for a page until the customer's record has come. Without it a subscriber looks like somebody
 * who has no plan, and would be invited to take one.
 */
export function AwaitedRecord({ skeleton }: { skeleton: ReactNode }) {
  const hasFailed = useAppSelector(selectHasUserFailed);
  const isBeingMade = useAppSelector(
    ({ signupReducer }) => signupReducer.createUser?.state === STATES.FETCHING,
  );
  const reloadUser = useReloadUser();
  return hasFailed && !isBeingMade ? <LoadFailure onRetry={reloadUser} /> : skeleton;
}
