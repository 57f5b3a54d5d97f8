/*
 * Shows the shared placeholder modal, without any action on the account.
 */
import { UnbuiltModal } from '@/screens/Unbuilt';

export function DeleteAccountModal() {
  return <UnbuiltModal />;
}
