import { UnbuiltModal } from '../Unbuilt';

export function DeliveryDateModalScreen() {
  return <UnbuiltModal />;
}
