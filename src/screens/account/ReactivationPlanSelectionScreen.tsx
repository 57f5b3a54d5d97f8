import { UnbuiltPage } from '../Unbuilt';

export function ReactivationPlanSelectionScreen() {
  return <UnbuiltPage />;
}
