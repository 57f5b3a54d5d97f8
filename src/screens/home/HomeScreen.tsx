import { DynamicSignupScreen } from '@/components/auth/DynamicSignupScreen';
import { useUserAnonymous } from '@/hooks/user';
import { UnbuiltPage } from '@/screens/Unbuilt';

/** Guests are invited to a plan; what customers see here is not built yet. */
export function HomeScreen() {
  return useUserAnonymous() === false ? <UnbuiltPage /> : <DynamicSignupScreen code="shop" />;
}
