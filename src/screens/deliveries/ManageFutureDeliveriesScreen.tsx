import { UnbuiltPage } from '../Unbuilt';

export function ManageFutureDeliveriesScreen() {
  return <UnbuiltPage />;
}
