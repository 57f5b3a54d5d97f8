import { UnbuiltPage } from '../Unbuilt';

export function ReactivationSuccess() {
  return <UnbuiltPage />;
}
