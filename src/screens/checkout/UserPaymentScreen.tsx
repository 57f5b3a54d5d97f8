import { UnbuiltPage } from '../Unbuilt';

export function UserPaymentScreen() {
  return <UnbuiltPage />;
}
