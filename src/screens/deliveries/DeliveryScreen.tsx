import { UnbuiltPage } from '../Unbuilt';

export function DeliveryScreen() {
  return <UnbuiltPage />;
}
