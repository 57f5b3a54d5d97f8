/*
 * Renders the shared placeholder page, which names the current route.
 */
import { UnbuiltPage } from '@/screens/Unbuilt';

export function CancelSubscriptionReasonsScreen() {
  return <UnbuiltPage />;
}
