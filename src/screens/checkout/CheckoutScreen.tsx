import { UnbuiltPage } from '../Unbuilt';

export function CheckoutScreen() {
  return <UnbuiltPage />;
}
