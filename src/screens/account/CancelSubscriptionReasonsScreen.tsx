import { UnbuiltPage } from '../Unbuilt';

export function CancelSubscriptionReasonsScreen() {
  return <UnbuiltPage />;
}
