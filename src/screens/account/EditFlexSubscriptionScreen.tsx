import { UnbuiltPage } from '../Unbuilt';

export function EditFlexSubscriptionScreen() {
  return <UnbuiltPage />;
}
