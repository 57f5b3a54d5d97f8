import { UnbuiltModal } from '../Unbuilt';

export function SkipWeekModal() {
  return <UnbuiltModal />;
}
