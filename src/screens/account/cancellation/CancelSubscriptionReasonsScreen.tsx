import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { ReasonsForm } from './ReasonsForm';
import { SubscriptionCancelled } from './SubscriptionCancelled';
import { useCancellation } from './useCancellation';
import { useLeaveForHome } from './useLeaveForHome';

/** The last step of a cancellation, and its answer. */
export function CancelSubscriptionReasonsScreen() {
  const { cancel, isBusy, isCancelled } = useCancellation();
  const leaveForHome = useLeaveForHome();
  return (
    <SecondaryPage hasTabs>
      {isCancelled ? (
        <SubscriptionCancelled />
      ) : (
        <ReasonsForm
          isBusy={isBusy}
          hasFailed={isCancelled === false}
          onCancel={cancel}
          onStay={() => leaveForHome()}
        />
      )}
    </SecondaryPage>
  );
}
