import { UnbuiltPage } from '@/screens/Unbuilt';

export function L2CategoryScreen() {
  return <UnbuiltPage />;
}
