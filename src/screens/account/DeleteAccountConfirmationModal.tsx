/*
 * Asks for no confirmation and deletes nothing; a placeholder modal shows.
 */
import { UnbuiltModal } from '@/screens/Unbuilt';

export function DeleteAccountConfirmationModal() {
  return <UnbuiltModal />;
}
