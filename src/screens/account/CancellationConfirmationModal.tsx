/*
 * Renders the shared placeholder modal on its half-transparent shade, nothing else.
 */
import { UnbuiltModal } from '@/screens/Unbuilt';

export function CancellationConfirmationModal() {
  return <UnbuiltModal />;
}
