import { UnbuiltPage } from '@/screens/Unbuilt';

export function UpsellScreen() {
  return <UnbuiltPage />;
}
