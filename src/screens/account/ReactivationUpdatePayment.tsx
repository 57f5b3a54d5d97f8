/*
 * Has no payment fields; the shared placeholder page stands in their place.
 */
import { UnbuiltPage } from '@/screens/Unbuilt';

export function ReactivationUpdatePayment() {
  return <UnbuiltPage />;
}
