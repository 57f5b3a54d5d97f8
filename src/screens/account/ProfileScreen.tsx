import { ScrollView, View } from 'react-native';
import { DynamicSignupScreen } from '@/components/auth/DynamicSignupScreen';
import { LogoutButton } from '@/components/auth/LogoutButton';
import { Footer } from '@/components/content/footer/Footer';
import { PrivacyPolicyLink } from '@/components/content/links/ExternalLink';
import { tailwind } from '@/components/kit/style';
import { useUserAnonymous } from '@/hooks/user';
import { UnbuiltPage } from '@/screens/Unbuilt';

/** Guests are asked to sign in; of a customer's profile only the end of the page is built. */
export function ProfileScreen() {
  if (useUserAnonymous() !== false) return <DynamicSignupScreen code="profile" />;
  return (
    <ScrollView style={tailwind('flex-1 bg-white')}>
      <UnbuiltPage />
      <View style={tailwind('p-4')}>
        <LogoutButton />
        <PrivacyPolicyLink classes="text-sm py-3 mt-2" />
      </View>
      <Footer />
    </ScrollView>
  );
}
