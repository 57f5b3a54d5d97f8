import { View } from 'react-native';
import { DynamicSignupScreen } from '@/components/auth/DynamicSignupScreen';
import { LogoutButton } from '@/components/auth/LogoutButton';
import { tailwind } from '@/components/kit/style';
import { useUserAnonymous } from '@/hooks/user';
import { UnbuiltPage } from '@/screens/Unbuilt';

/** Guests are asked to sign in; of a customer's profile only the way out is built. */
export function ProfileScreen() {
  if (useUserAnonymous() !== false) return <DynamicSignupScreen code="profile" />;
  return (
    <View style={tailwind('flex-1 bg-white')}>
      <UnbuiltPage />
      <View style={tailwind('p-4')}>
        <LogoutButton />
      </View>
    </View>
  );
}
