import { UnbuiltPage } from '@/screens/Unbuilt';

export function MyMenuProductSelectionScreen() {
  return <UnbuiltPage />;
}
