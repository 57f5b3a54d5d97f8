import { UnbuiltModal } from '@/screens/Unbuilt';

export function DualAccountModal() {
  return <UnbuiltModal />;
}
