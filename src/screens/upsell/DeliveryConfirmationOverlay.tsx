import { UnbuiltModal } from '../Unbuilt';

export function DeliveryConfirmationOverlay() {
  return <UnbuiltModal />;
}
