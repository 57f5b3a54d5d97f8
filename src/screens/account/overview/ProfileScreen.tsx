/*
 * Chooses between three views: the sign-in prompt for guests, a spinner while the page is out of
 * focus, and the account page itself. The hooks stand before these returns, as React needs the
 * same hooks in the same order on each render, so the store credit is asked for even when a guest
 * is looking. Name and email are handed down from here, while the cards, the logout button and the
 * footer read their own data.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { DynamicSignupScreen } from '@/components/auth/prompt/DynamicSignupScreen';
import { LogoutButton } from './LogoutButton';
import { KnownCustomer } from '@/components/content/KnownCustomer';
import { Footer } from './footer/Footer';
import { ExternalLink } from '@/components/content/links/ExternalLink';
import { MainPage } from '@/components/frames/MainPage';
import { getColor, tailwind } from '@/components/kit/style';
import { VersionDetails } from '@/components/kit/text/VersionDetails';
import { useCurrentUser, useStoreCredit, useUserAnonymous } from '@/hooks/user';
import translate from '@/i18n';
import { capitalizeFirstLetter } from '@/state/user/address';
import { RenderCards } from './RenderCards';
import { UserInfo } from './UserInfo';

/** The first page of the Account tab. Guests are asked to sign in. */
export function ProfileScreen() {
  // Strictly false: any other value, undefined included, counts as a guest.
  const isCustomer = useUserAnonymous() === false;
  const isFocused = useIsFocused();
  const user = useCurrentUser();
  const { getStoreCredit } = useStoreCredit();

  // Asks on mount and not on each focus, as the spinner doesn't unmount this component. Whatever
  // getStoreCredit returns becomes the cleanup of the effect, so it must be nothing or a function.
  useEffect(() => getStoreCredit(), [getStoreCredit]);

  if (!isCustomer) return <DynamicSignupScreen code="profile" />;
  // Takes the cards and the footer out of the tree, so they lose any local state and mount again
  // on return.
  if (!isFocused) {
    return (
      <View style={tailwind('flex-1 items-center justify-center bg-grey-light')}>
        <ActivityIndicator
          aria-hidden
          size="large"
          color={getColor('teal')}
          style={tailwind('w-10 h-10')}
        />
      </View>
    );
  }
  // Only UserInfo sits inside KnownCustomer, so the cards and the logout button don't depend on
  // the name. The -mx-4 around the footer undoes the px-4 of the scroll view, and its colour
  // reaches both edges.
  return (
    <MainPage
      testID="profile-page"
      headingText={translate('profileScreen.pageTitle')}
      classes="bg-grey-light"
      scrollViewContentContainerStyles="px-4 pt-2 pb-0"
      showCCExpiry
      isFullWidth
    >
      <View style={tailwind('mt-3 mb-1')}>
        <KnownCustomer height={112}>
          <UserInfo name={user?.first_name} email={user?.email} />
        </KnownCustomer>
      </View>
      <RenderCards />
      <View style={tailwind('my-6')}>
        <LogoutButton />
        <ExternalLink
          // Capitalized here, because other screens use it inside a sentence.
          text={capitalizeFirstLetter(translate('policies.privacyPolicy.label'))}
          url={translate('policies.privacyPolicy.url')}
          classes="text-sm py-3 mt-2"
        />
        <VersionDetails />
      </View>
      <View style={tailwind('-mx-4')}>
        <Footer />
      </View>
    </MainPage>
  );
}
