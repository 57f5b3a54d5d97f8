import { ModalPage } from '@/components/frames/ModalPage';
import { useReturnToTab } from '@/hooks/useReturnToTab';
import { ReactivationUpsell } from './ReactivationUpsell';

/** A former subscriber takes the subscription up again. */
export function ReactivationScreen() {
  useReturnToTab();
  return (
    <ModalPage
      testID="reactivation-screen"
      pageClasses="bg-grey-light pt-2"
      isFullWidth
      scrollEnabled
      hasTabs
    >
      <ReactivationUpsell />
    </ModalPage>
  );
}
