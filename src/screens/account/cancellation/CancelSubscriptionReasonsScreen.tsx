import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { ReasonsForm } from './ReasonsForm';
import { SubscriptionCancelled } from './SubscriptionCancelled';
import { useCancellation } from './useCancellation';
import { useLeaveForHome } from './useLeaveForHome';

/** The last step of a cancellation, and its answer. */
export function CancelSubscriptionReasonsScreen() {
  const { cancel, isBusy, outcome } = useCancellation();
  const leaveForHome = useLeaveForHome();
  return (
    <SecondaryPage hasTabs>
      {outcome === 'done' ? (
        <SubscriptionCancelled />
      ) : (
        <ReasonsForm
          isBusy={isBusy}
          hasFailed={outcome === 'failed'}
          onCancel={(reason) => void cancel(reason)}
          onStay={() => leaveForHome()}
        />
      )}
    </SecondaryPage>
  );
}
