import { UnbuiltPage } from '../Unbuilt';

export function SupportScreen() {
  return <UnbuiltPage />;
}
