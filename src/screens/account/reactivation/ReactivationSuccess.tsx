import { ModalPage } from '@/components/frames/ModalPage';
import { UpsellSubscribedStep } from '@/components/plans/subscribing/UpsellSubscribedStep';

export function ReactivationSuccess() {
  return (
    <ModalPage
      testID="reactivation-success-screen"
      pageClasses="pt-2"
      isFullWidth
      scrollEnabled
      hasTabs
    >
      <UpsellSubscribedStep />
    </ModalPage>
  );
}
