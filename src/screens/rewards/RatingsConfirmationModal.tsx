import { UnbuiltModal } from '@/screens/Unbuilt';

export function RatingsConfirmationModal() {
  return <UnbuiltModal />;
}
