/*
 * Reschedules nothing; the shared placeholder modal is all it draws.
 */
import { UnbuiltModal } from '@/screens/Unbuilt';

export function RescheduleOverlay() {
  return <UnbuiltModal />;
}
