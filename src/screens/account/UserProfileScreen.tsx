import { UnbuiltPage } from '../Unbuilt';

export function UserProfileScreen() {
  return <UnbuiltPage />;
}
