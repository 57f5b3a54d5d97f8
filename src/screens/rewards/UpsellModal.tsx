import { UnbuiltModal } from '@/screens/Unbuilt';

export function UpsellModal() {
  return <UnbuiltModal />;
}
