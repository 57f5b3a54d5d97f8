/*
 * Renders the page that asks a guest to sign up, with its middle part taken from the content
 * service. The place code selects a content fragment, which the hook returns with a loading flag,
 * and the rich text built from it becomes the message. The two buttons stand outside `MainPage`
 * and only navigate, so they work whatever became of the content.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useContext } from 'react';
import { View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { VXLogo } from '@/components/kit/drawings/VXLogo';
import type { RootParams } from '@/navigation/routes';
import { MainPage } from '@/components/frames/MainPage';
import type { ScrollRef } from '@/components/frames/Page';
import { useContentfulRichText } from '@/components/content/richText';
import { COLUMN } from '@/components/kit/layout/column';
import { tailwind } from '@/components/kit/style';
import { VersionDetails } from '@/components/kit/text/VersionDetails';
import { CreateAccountButton } from '../CreateAccountButton';
import { Groceries } from '../Groceries';
import { LoginButton } from '../LoginButton';
import { SignupScreenSkeleton } from './SignupScreenSkeleton';
import { useDynamicSignupPageData, type SignupPlace } from './useDynamicSignupPageData';

interface Props {
  /**
   * Selects the content, begins the page's test ID ("profile-page-signup") and decides whether the
   * version details appear.
   */
  code: SignupPlace;
  pageClasses?: string;
  scrollViewRef?: ScrollRef;
}

/** What a guest sees in place of a tab's content: why to sign up, and the two ways in. */
export function DynamicSignupScreen({ code, pageClasses = '', scrollViewRef }: Props) {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const { isShort } = useContext(DeviceInfoContext);
  const { fragment, isLoading } = useDynamicSignupPageData(code);
  // Runs while loading too, because hooks must be called in the same order on each render. The
  // fragment is an empty object then, so content and alignment are undefined.
  const message = useContentfulRichText(fragment.content, 'UPSELL_CONTENT', fragment.alignment);

  // Loading is asked first, then the message. After a failure without a page both are falsy, and
  // `Groceries` fills the space.
  return (
    <View style={tailwind('flex-1 bg-white')}>
      <MainPage
        testID={`${code}-page-signup`}
        headerVisible={false}
        showCCExpiry
        isReadOnly={isShort}
        classes={`bg-white ${pageClasses}`}
        scrollViewRef={scrollViewRef}
      >
        <View style={tailwind(`items-center ${isShort ? '' : 'mt-4'}`)}>
          <VXLogo width={isShort ? 128 : undefined} />
        </View>
        {isLoading || message ? (
          <View style={tailwind(`flex-grow justify-center ${isShort ? 'mt-3' : 'mt-6'}`)}>
            {isLoading ? <SignupScreenSkeleton /> : message}
          </View>
        ) : (
          <Groceries />
        )}
      </MainPage>
      {/* In sight however long the message and however small the phone. */}
      <View style={[COLUMN, tailwind('px-4 pt-3 pb-4 space-y-3')]}>
        <CreateAccountButton onPress={() => navigation.navigate('Upsell')} />
        <LoginButton onPress={() => navigation.navigate('Login')} />
        {code === 'profile' && <VersionDetails />}
      </View>
    </View>
  );
}
