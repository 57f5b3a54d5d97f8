import { UnbuiltPage } from '../Unbuilt';

export function PrivacySettingsScreen() {
  return <UnbuiltPage />;
}
