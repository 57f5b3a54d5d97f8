import { UnbuiltPage } from '../Unbuilt';

export function ReactivationUpdateAddress() {
  return <UnbuiltPage />;
}
