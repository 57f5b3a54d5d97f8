import { UnbuiltPage } from '../Unbuilt';

export function EditDeliveryScreen() {
  return <UnbuiltPage />;
}
