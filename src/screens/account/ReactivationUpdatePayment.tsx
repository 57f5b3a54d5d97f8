import { UnbuiltPage } from '../Unbuilt';

export function ReactivationUpdatePayment() {
  return <UnbuiltPage />;
}
