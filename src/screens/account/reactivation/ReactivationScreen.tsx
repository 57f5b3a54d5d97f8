/*
 * Puts the reactivation summary on a scrolling modal page, inside the "reactivation" purchase
 * context. The content has to stay within that provider, as its hooks come from the same module.
 */
import { ModalPage } from '@/components/frames/ModalPage';
import { PurchaseContext } from '@/hooks/plan/purchase';
import { ReactivationUpsell } from './ReactivationUpsell';

/** For former subscribers who want to subscribe again. */
export function ReactivationScreen() {
  return (
    <ModalPage
      testID="reactivation-screen"
      pageClasses="bg-grey-light pt-2"
      isFullWidth
      scrollEnabled
      hasTabs
    >
      <PurchaseContext value="reactivation">
        <ReactivationUpsell />
      </PurchaseContext>
    </ModalPage>
  );
}
