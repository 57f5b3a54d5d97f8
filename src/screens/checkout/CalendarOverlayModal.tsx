import { UnbuiltModal } from '../Unbuilt';

export function CalendarOverlayModal() {
  return <UnbuiltModal />;
}
