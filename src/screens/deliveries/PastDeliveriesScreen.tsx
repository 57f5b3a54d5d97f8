import { UnbuiltPage } from '@/screens/Unbuilt';

export function PastDeliveriesScreen() {
  return <UnbuiltPage />;
}
