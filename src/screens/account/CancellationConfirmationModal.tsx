import { UnbuiltModal } from '../Unbuilt';

export function CancellationConfirmationModal() {
  return <UnbuiltModal />;
}
