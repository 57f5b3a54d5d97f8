import { UnbuiltPage } from '../Unbuilt';

export function WalletScreen() {
  return <UnbuiltPage />;
}
