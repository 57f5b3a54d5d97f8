/*
 * Offers no plans to choose from, just the shared placeholder page.
 */
import { UnbuiltPage } from '@/screens/Unbuilt';

export function ReactivationPlanSelectionScreen() {
  return <UnbuiltPage />;
}
