import { UnbuiltPage } from '@/screens/Unbuilt';

export function ManageFutureDeliveriesScreen() {
  return <UnbuiltPage />;
}
