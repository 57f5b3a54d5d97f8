import { UnbuiltPage } from '../Unbuilt';

export function PastDeliveriesScreen() {
  return <UnbuiltPage />;
}
