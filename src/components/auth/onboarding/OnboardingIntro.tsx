/*
 * Shows the introduction with its sign-up, log-in and skip controls, in one of two layouts picked
 * by IS_SHORT. A short screen gets a smaller logo, a smaller title and tighter margins, and the
 * description moves from above the buttons to below the skip link. Presses go straight to the
 * callbacks.
 */
import { View } from 'react-native';

import { Logo } from '@/components/kit/drawings/Logo';
import translate from '@/i18n';
import { BaseText } from '@/components/kit/text/BaseText';
import { LinkText } from '@/components/kit/text/LinkText';
import { IS_SHORT, tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { CreateAccountButton } from '../CreateAccountButton';
import { LoginButton } from '../LoginButton';

interface Props {
  onSignUp: () => void;
  onLogIn: () => void;
  onSkip: () => void;
}

/** What the app is for, and the ways on. */
export const OnboardingIntro = ({ onSignUp, onLogIn, onSkip }: Props) => (
  <View style={tailwind('items-center')}>
    <Logo width={IS_SHORT ? 108 : undefined} />
    <TitleText
      text={translate('onboarding.title.slide_1')}
      role="heading"
      classes={`text-center ${IS_SHORT ? 'text-base my-2' : 'text-xl mt-5'}`}
      numberOfLines={3}
    />
    {!IS_SHORT && <Description />}
    <CreateAccountButton classes="mb-3" onPress={onSignUp} />
    <LoginButton onPress={onLogIn} />
    <LinkText
      testID="skip-button"
      text={translate('onboarding.skipForNow')}
      classes={`text-sm text-teal underline ${IS_SHORT ? 'mt-2' : 'mt-4'}`}
      onPress={onSkip}
    />
    {/* On a short screen it would push the buttons out of the sheet. */}
    {IS_SHORT && <Description />}
  </View>
);

/**
 * Drawn exactly once, as the two places that use it have opposite conditions. It may be declared
 * below its user because it is first read when the component renders, after the module has loaded.
 */
const Description = () => (
  <BaseText
    text={translate('onboarding.description.slide_1')}
    classes="text-base text-grey-dark text-center mt-2 mb-6"
    numberOfLines={10}
  />
);
