/*
 * Holds no settings; the shared placeholder page is its whole content.
 */
import { UnbuiltPage } from '@/screens/Unbuilt';

export function PrivacySettingsScreen() {
  return <UnbuiltPage />;
}
