/*
 * Shows the shared `UnbuiltModal` and takes no props.
 */
import { UnbuiltModal } from '@/screens/Unbuilt';

export function DeliveryConfirmationOverlay() {
  return <UnbuiltModal />;
}
