import { UnbuiltPage } from '@/screens/Unbuilt';

export function FiltersScreen() {
  return <UnbuiltPage />;
}
