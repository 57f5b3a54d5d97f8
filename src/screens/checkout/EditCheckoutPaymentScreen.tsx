import { UnbuiltPage } from '../Unbuilt';

export function EditCheckoutPaymentScreen() {
  return <UnbuiltPage />;
}
