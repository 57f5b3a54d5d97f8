/*
 * Takes no props and shows the shared placeholder page as is.
 */
import { UnbuiltPage } from '@/screens/Unbuilt';

export function GiftCardScreen() {
  return <UnbuiltPage />;
}
