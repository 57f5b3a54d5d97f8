import { UnbuiltPage } from '@/screens/Unbuilt';

export function RewardsScreen() {
  return <UnbuiltPage />;
}
