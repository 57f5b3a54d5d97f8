import { UnbuiltPage } from '@/screens/Unbuilt';

export function UserPaymentScreen() {
  return <UnbuiltPage />;
}
