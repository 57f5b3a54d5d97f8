import { UnbuiltPage } from '@/screens/Unbuilt';

export function ProductDetailScreen() {
  return <UnbuiltPage />;
}
