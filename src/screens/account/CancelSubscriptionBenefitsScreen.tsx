import { UnbuiltPage } from '../Unbuilt';

export function CancelSubscriptionBenefitsScreen() {
  return <UnbuiltPage />;
}
