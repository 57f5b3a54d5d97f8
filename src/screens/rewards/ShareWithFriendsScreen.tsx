import { UnbuiltPage } from '../Unbuilt';

export function ShareWithFriendsScreen() {
  return <UnbuiltPage />;
}
