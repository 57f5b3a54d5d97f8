/*
 * Edits nothing; it hands the whole screen to the placeholder page.
 */
import { UnbuiltPage } from '@/screens/Unbuilt';

export function EditFlexSubscriptionScreen() {
  return <UnbuiltPage />;
}
