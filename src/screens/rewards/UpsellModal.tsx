import { UnbuiltModal } from '../Unbuilt';

export function UpsellModal() {
  return <UnbuiltModal />;
}
