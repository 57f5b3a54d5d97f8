import { UnbuiltPage } from '../Unbuilt';

export function UnifiedReferralScreen() {
  return <UnbuiltPage />;
}
