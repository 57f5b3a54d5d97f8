import { UnbuiltModal } from '../Unbuilt';

export function DeleteAccountConfirmationModal() {
  return <UnbuiltModal />;
}
