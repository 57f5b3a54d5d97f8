/*
 * Shows the shared `UnbuiltPage` and takes no props.
 */
import { UnbuiltPage } from '@/screens/Unbuilt';

export function UserSubscriptionsScreen() {
  return <UnbuiltPage />;
}
