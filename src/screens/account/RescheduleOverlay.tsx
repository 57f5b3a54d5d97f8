import { UnbuiltModal } from '../Unbuilt';

export function RescheduleOverlay() {
  return <UnbuiltModal />;
}
