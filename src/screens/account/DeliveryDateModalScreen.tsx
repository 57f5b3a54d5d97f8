/*
 * Puts the shared placeholder modal where a date would be chosen.
 */
import { UnbuiltModal } from '@/screens/Unbuilt';

export function DeliveryDateModalScreen() {
  return <UnbuiltModal />;
}
