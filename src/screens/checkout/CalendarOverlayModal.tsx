/*
 * Passes straight through to `UnbuiltModal`, without props or state of its own.
 */
import { UnbuiltModal } from '@/screens/Unbuilt';

export function CalendarOverlayModal() {
  return <UnbuiltModal />;
}
