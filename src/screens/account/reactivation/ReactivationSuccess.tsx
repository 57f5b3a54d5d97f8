/*
 * Shows the confirmation step on a scrolling modal page of its own, within the same "reactivation"
 * purchase context as the summary before it.
 */
import { ModalPage } from '@/components/frames/ModalPage';
import { UpsellSubscribedStep } from '@/components/plans/subscribing/UpsellSubscribedStep';
import { PurchaseContext } from '@/hooks/plan/purchase';

export function ReactivationSuccess() {
  return (
    <ModalPage
      testID="reactivation-success-screen"
      pageClasses="pt-2"
      isFullWidth
      scrollEnabled
      hasTabs
    >
      <PurchaseContext value="reactivation">
        <UpsellSubscribedStep />
      </PurchaseContext>
    </ModalPage>
  );
}
