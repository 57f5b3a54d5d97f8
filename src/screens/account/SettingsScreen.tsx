/*
 * Lists no settings, and leaves the screen to the placeholder page.
 */
import { UnbuiltPage } from '@/screens/Unbuilt';

export function SettingsScreen() {
  return <UnbuiltPage />;
}
