import { UnbuiltPage } from '@/screens/Unbuilt';

export function UnifiedReferralScreen() {
  return <UnbuiltPage />;
}
