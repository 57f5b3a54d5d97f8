import { UnbuiltModal } from '@/screens/Unbuilt';

export function SkipWeekModal() {
  return <UnbuiltModal />;
}
