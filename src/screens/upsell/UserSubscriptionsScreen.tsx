import { UnbuiltPage } from '../Unbuilt';

export function UserSubscriptionsScreen() {
  return <UnbuiltPage />;
}
