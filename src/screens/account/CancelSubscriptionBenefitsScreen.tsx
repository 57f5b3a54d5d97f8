/*
 * Has no content of its own; the shared placeholder page fills it.
 */
import { UnbuiltPage } from '@/screens/Unbuilt';

export function CancelSubscriptionBenefitsScreen() {
  return <UnbuiltPage />;
}
