import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { SecondPressShield } from '@/components/frames/SecondPressShield';
import { ReasonsForm } from './ReasonsForm';
import { SubscriptionCancelled } from './SubscriptionCancelled';
import { useCancellation } from './useCancellation';
import { useLeaveForHome } from './useLeaveForHome';

/** The last step of a cancellation, and its confirmation. */
export function CancelSubscriptionReasonsScreen() {
  const { cancel, isBusy, isCancelled, reasonSent } = useCancellation();
  const leaveForHome = useLeaveForHome();
  return (
    <SecondaryPage hasTabs>
      {isCancelled ? (
        <SubscriptionCancelled />
      ) : (
        <ReasonsForm
          isBusy={isBusy}
          reasonSent={reasonSent}
          hasFailed={isCancelled === false}
          onCancel={cancel}
          onStay={() => leaveForHome()}
        />
      )}
      {/* The button to stay is where the last page had its link, so ignore a second press. */}
      <SecondPressShield />
    </SecondaryPage>
  );
}
