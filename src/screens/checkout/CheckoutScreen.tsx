import { UnbuiltPage } from '@/screens/Unbuilt';

export function CheckoutScreen() {
  return <UnbuiltPage />;
}
