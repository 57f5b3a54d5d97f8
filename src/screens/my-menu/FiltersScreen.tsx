import { UnbuiltPage } from '../Unbuilt';

export function FiltersScreen() {
  return <UnbuiltPage />;
}
