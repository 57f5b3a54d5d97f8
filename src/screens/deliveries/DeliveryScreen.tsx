import { UnbuiltPage } from '@/screens/Unbuilt';

export function DeliveryScreen() {
  return <UnbuiltPage />;
}
