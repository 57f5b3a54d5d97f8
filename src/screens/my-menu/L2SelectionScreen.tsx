import { UnbuiltPage } from '@/screens/Unbuilt';

export function L2SelectionScreen() {
  return <UnbuiltPage />;
}
