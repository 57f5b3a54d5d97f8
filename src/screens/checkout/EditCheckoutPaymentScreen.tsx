import { UnbuiltPage } from '@/screens/Unbuilt';

export function EditCheckoutPaymentScreen() {
  return <UnbuiltPage />;
}
