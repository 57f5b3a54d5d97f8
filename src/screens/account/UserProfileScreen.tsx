/*
 * Reads no user data; it renders the shared placeholder page alone.
 */
import { UnbuiltPage } from '@/screens/Unbuilt';

export function UserProfileScreen() {
  return <UnbuiltPage />;
}
