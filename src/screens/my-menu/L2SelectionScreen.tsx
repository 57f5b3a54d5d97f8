import { UnbuiltPage } from '../Unbuilt';

export function L2SelectionScreen() {
  return <UnbuiltPage />;
}
