import { UnbuiltModal } from '../Unbuilt';

export function RatingsConfirmationModal() {
  return <UnbuiltModal />;
}
