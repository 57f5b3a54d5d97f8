/*
 * Draws the logo, a title, a description and three ways on: creating an account, logging in or
 * skipping. It keeps no state, and each press goes straight to a callback of the owner, which
 * decides what happens next. The isShort flag from DeviceInfoContext picks the smaller sizes and
 * moves the description from above the buttons to below the skip link.
 */
import { useContext } from 'react';
import { View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { VXLogo } from '@/components/kit/drawings/VXLogo';
import translate from '@/i18n';
import { BaseText } from '@/components/kit/text/BaseText';
import { LinkText } from '@/components/kit/text/LinkText';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { CreateAccountButton } from '@/components/auth/CreateAccountButton';
import { LoginButton } from '@/components/auth/LoginButton';

interface Props {
  onSignUp: () => void;
  onLogIn: () => void;
  onSkip: () => void;
}

/** What the app is for, and the ways on. */
export function OnboardingIntro({ onSignUp, onLogIn, onSkip }: Props) {
  const { isShort } = useContext(DeviceInfoContext);
  return (
    <View style={tailwind('items-center')}>
      <VXLogo width={isShort ? 108 : undefined} />
      <TitleText
        text={translate('onboarding.title.slide_1')}
        role="heading"
        classes={`text-center ${isShort ? 'text-base my-2' : 'text-xl mt-5'}`}
        numberOfLines={3}
      />
      {!isShort && <Description />}
      <CreateAccountButton classes="mb-3" onPress={onSignUp} />
      <LoginButton onPress={onLogIn} />
      <LinkText
        testID="skip-button"
        text={translate('onboarding.skipForNow')}
        classes={`text-sm text-teal underline ${isShort ? 'mt-2' : 'mt-4'}`}
        onPress={onSkip}
      />
      {/* On a short screen it would push the buttons out of the sheet. */}
      {isShort && <Description />}
    </View>
  );
}

/**
 * OnboardingIntro can name this constant although it is defined further down, because the name is
 * read only when the component renders, after the whole module has been loaded.
 */
const Description = () => (
  <BaseText
    text={translate('onboarding.description.slide_1')}
    classes="text-base text-grey-dark text-center mt-2 mb-6"
    numberOfLines={10}
  />
);
