/*
 * Offers no address form here, just the shared placeholder page.
 */
import { UnbuiltPage } from '@/screens/Unbuilt';

export function ChangeDeliveryAddress() {
  return <UnbuiltPage />;
}
