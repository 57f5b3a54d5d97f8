import { UnbuiltPage } from '../Unbuilt';

export function ProductDetailScreen() {
  return <UnbuiltPage />;
}
