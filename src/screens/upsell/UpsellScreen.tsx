import { UnbuiltPage } from '../Unbuilt';

export function UpsellScreen() {
  return <UnbuiltPage />;
}
