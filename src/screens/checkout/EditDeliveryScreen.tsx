import { UnbuiltPage } from '@/screens/Unbuilt';

export function EditDeliveryScreen() {
  return <UnbuiltPage />;
}
