import { UnbuiltPage } from '../Unbuilt';

export function ReactivationScreen() {
  return <UnbuiltPage />;
}
