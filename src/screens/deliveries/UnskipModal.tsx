import { UnbuiltModal } from '../Unbuilt';

export function UnskipModal() {
  return <UnbuiltModal />;
}
