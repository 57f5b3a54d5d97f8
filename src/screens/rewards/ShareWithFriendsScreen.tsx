import { UnbuiltPage } from '@/screens/Unbuilt';

export function ShareWithFriendsScreen() {
  return <UnbuiltPage />;
}
