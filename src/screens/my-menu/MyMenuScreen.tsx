import { UnbuiltPage } from '../Unbuilt';

export function MyMenuScreen() {
  return <UnbuiltPage />;
}
