/*
 * Has no address fields; the shared placeholder page stands in their place.
 */
import { UnbuiltPage } from '@/screens/Unbuilt';

export function ReactivationUpdateAddress() {
  return <UnbuiltPage />;
}
