import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { useHasScheduledSubscription } from '@/hooks/plan';
import { useAppSelector } from '@/hooks/store';
import { useReloadUser } from '@/hooks/useReloadUser';
import { useIsUserFetching } from '@/hooks/user';
import { STATES } from '@/state/contract';
import { isCustomerMissing } from '@/state/user/isCustomerMissing';
import { NoSubscriptionFlex } from './NoSubscriptionFlex';
import { SubscriptionDetails } from './SubscriptionDetails';

export function FlexSubscriptionCard() {
  const hasSubscription = useHasScheduledSubscription();
  const reloadUser = useReloadUser();
  const isFetching = useIsUserFetching();
  const isBeingMade = useAppSelector(
    ({ signupReducer }) => signupReducer.createUser?.state === STATES.FETCHING,
  );
  const isRecordMissing = useAppSelector(isCustomerMissing);
  if (hasSubscription) return <SubscriptionDetails />;
  if (!isRecordMissing) return <NoSubscriptionFlex />;
  // A subscriber whose record has not come must not be invited to subscribe.
  return isFetching || isBeingMade ? (
    <Busy>
      <BoxSkeleton height={160} />
    </Busy>
  ) : (
    <LoadFailure onRetry={reloadUser} />
  );
}
