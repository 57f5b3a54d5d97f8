/*
 * Stacks the logo, a title, a description and three ways on: sign up, log in or skip. It keeps no
 * state and doesn't navigate; each press goes straight to the matching callback.
 */
import { View } from 'react-native';

import { Logo } from '@/components/kit/drawings/Logo';
import translate from '@/i18n';
import { BaseText } from '@/components/kit/text/BaseText';
import LinkText from '@/components/kit/text/LinkText';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { CreateAccountButton } from './CreateAccountButton';
import { LoginButton } from './LoginButton';

/**
 * All three are required, so a caller can't show a way on that leads nowhere by omission. The two
 * buttons debounce their presses through their own components, while the skip link is passed its
 * handler directly.
 */
interface Props {
  onSignUp: () => void;
  onLogIn: () => void;
  onSkip: () => void;
}

/** What the app is for, and the ways on. */
export const OnboardingIntro = ({ onSignUp, onLogIn, onSkip }: Props) => (
  <View style={tailwind('items-center')}>
    <Logo />
    <TitleText
      text={translate('onboarding.title.slide_1')}
      role="heading"
      classes="text-xl text-center mt-5"
      numberOfLines={3}
    />
    <BaseText
      text={translate('onboarding.description.slide_1')}
      classes="text-base text-grey-dark text-center mt-2 mb-6"
      numberOfLines={10}
    />
    <CreateAccountButton classes="mb-3" onPress={onSignUp} />
    <LoginButton onPress={onLogIn} />
    <LinkText
      testID="skip-button"
      text={translate('onboarding.skipForNow')}
      classes="text-sm text-teal underline mt-4"
      onPress={onSkip}
    />
  </View>
);
