import { UnbuiltPage } from '../Unbuilt';

export function GiftCardScreen() {
  return <UnbuiltPage />;
}
