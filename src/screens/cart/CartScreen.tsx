import { UnbuiltPage } from '@/screens/Unbuilt';

export function CartScreen() {
  return <UnbuiltPage />;
}
