import { UnbuiltPage } from '@/screens/Unbuilt';

export function MyMenuScreen() {
  return <UnbuiltPage />;
}
