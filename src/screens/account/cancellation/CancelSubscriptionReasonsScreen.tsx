/*
 * Switches between the form for the reason and the confirmation, both fed by one cancellation
 * hook.
 */
import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { ReasonsForm } from './ReasonsForm';
import { SubscriptionCancelled } from './SubscriptionCancelled';
import { useCancellation } from './useCancellation';
import { useLeaveForHome } from './useLeaveForHome';

/** The last step of a cancellation, and its confirmation. */
export function CancelSubscriptionReasonsScreen() {
  // isCancelled has three states: true shows the confirmation, false the form with its alert, and
  // undefined the form without one, as no attempt has ended.
  const { cancel, isBusy, isCancelled, reasonSent } = useCancellation();
  const leaveForHome = useLeaveForHome();
  return isCancelled ? (
    <SecondaryPage hasTabs>
      <SubscriptionCancelled />
    </SecondaryPage>
  ) : (
    <ReasonsForm
      isBusy={isBusy}
      reasonSent={reasonSent}
      hasFailed={isCancelled === false}
      onCancel={cancel}
      onStay={() => leaveForHome()}
    />
  );
}
