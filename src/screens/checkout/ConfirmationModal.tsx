import { UnbuiltModal } from '@/screens/Unbuilt';

export function ConfirmationModal() {
  return <UnbuiltModal />;
}
