import { UnbuiltModal } from '../Unbuilt';

export function DualAccountModal() {
  return <UnbuiltModal />;
}
