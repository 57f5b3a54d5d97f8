import { UnbuiltPage } from '../Unbuilt';

export function CartScreen() {
  return <UnbuiltPage />;
}
