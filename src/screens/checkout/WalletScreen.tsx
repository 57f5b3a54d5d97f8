/*
 * Passes straight through to `UnbuiltPage`, without props or state of its own.
 */
import { UnbuiltPage } from '@/screens/Unbuilt';

export function WalletScreen() {
  return <UnbuiltPage />;
}
