/*
 * Confirms nothing by itself; the placeholder page shows the route's name.
 */
import { UnbuiltPage } from '@/screens/Unbuilt';

export function ReactivationSuccess() {
  return <UnbuiltPage />;
}
