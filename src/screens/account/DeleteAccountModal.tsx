import { UnbuiltModal } from '../Unbuilt';

export function DeleteAccountModal() {
  return <UnbuiltModal />;
}
