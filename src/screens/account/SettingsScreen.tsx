import { UnbuiltPage } from '../Unbuilt';

export function SettingsScreen() {
  return <UnbuiltPage />;
}
