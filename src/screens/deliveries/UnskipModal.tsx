import { UnbuiltModal } from '@/screens/Unbuilt';

export function UnskipModal() {
  return <UnbuiltModal />;
}
