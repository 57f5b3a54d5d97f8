import { UnbuiltPage } from '../Unbuilt';

export function MyMenuProductSelectionScreen() {
  return <UnbuiltPage />;
}
