import { UnbuiltModal } from '../Unbuilt';

export function ConfirmationModal() {
  return <UnbuiltModal />;
}
