/*
 * Starts no reactivation; it renders the shared placeholder page and stops there.
 */
import { UnbuiltPage } from '@/screens/Unbuilt';

export function ReactivationScreen() {
  return <UnbuiltPage />;
}
