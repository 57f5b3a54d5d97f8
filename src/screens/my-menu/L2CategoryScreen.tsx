import { UnbuiltPage } from '../Unbuilt';

export function L2CategoryScreen() {
  return <UnbuiltPage />;
}
