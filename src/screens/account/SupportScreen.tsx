/*
 * Has no support content; the shared placeholder page is shown instead.
 */
import { UnbuiltPage } from '@/screens/Unbuilt';

export function SupportScreen() {
  return <UnbuiltPage />;
}
