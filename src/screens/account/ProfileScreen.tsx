import { DynamicSignupScreen } from '../../components/auth/DynamicSignupScreen';
import { useUserAnonymous } from '../../hooks/user';
import { UnbuiltPage } from '../Unbuilt';

/** Guests are asked to sign in; the profile of a customer is not built yet. */
export function ProfileScreen() {
  return useUserAnonymous() ? <DynamicSignupScreen code="profile" /> : <UnbuiltPage />;
}
