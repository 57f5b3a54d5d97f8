import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { useHasScheduledSubscription } from '@/hooks/plan';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { useIsUserFetching } from '@/hooks/user';
import { fetchUserAtHome } from '@/state/upsell/fetchUserAtHome';
import { NoSubscriptionFlex } from './NoSubscriptionFlex';
import { SubscriptionDetails } from './SubscriptionDetails';

export function FlexSubscriptionCard() {
  const { dispatch, getState } = useAppStore();
  const hasSubscription = useHasScheduledSubscription();
  const isFetching = useIsUserFetching();
  const isRecordMissing = useAppSelector(
    ({ userReducer: { isAnonymous, user } }) => isAnonymous === false && !user?.id,
  );
  if (hasSubscription) return <SubscriptionDetails />;
  if (!isRecordMissing) return <NoSubscriptionFlex />;
  // A subscriber whose record has not come must not be invited to subscribe.
  return isFetching ? (
    <Busy>
      <BoxSkeleton height={160} />
    </Busy>
  ) : (
    <LoadFailure onRetry={() => dispatch(fetchUserAtHome(getState()))} />
  );
}
