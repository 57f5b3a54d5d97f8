import { UnbuiltPage } from '../Unbuilt';

export function ChangeDeliveryAddress() {
  return <UnbuiltPage />;
}
