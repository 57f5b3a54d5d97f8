import { UnbuiltPage } from '../Unbuilt';

export function RewardsScreen() {
  return <UnbuiltPage />;
}
