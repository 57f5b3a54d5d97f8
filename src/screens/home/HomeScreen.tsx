import { DynamicSignupScreen } from '../../components/auth/DynamicSignupScreen';
import { useUserAnonymous } from '../../hooks/user';
import { UnbuiltPage } from '../Unbuilt';

/** Guests are invited to a plan; what subscribers see here is not built yet. */
export function HomeScreen() {
  return useUserAnonymous() ? <DynamicSignupScreen code="shop" /> : <UnbuiltPage />;
}
