import type { ComponentType } from 'react';

import type { SocialProvider } from '../../../services/identity/social';
import { AppleLogo, FacebookLogo, GoogleLogo } from './logos';
import { SocialButtonContainer } from './SocialButtonContainer';
import { useSocialSignIn, type SocialSignInOptions } from './useSocialSignIn';

interface Props extends SocialSignInOptions {
  buttonClasses?: string;
}

const buttonFor = (provider: SocialProvider, name: string, Logo: ComponentType) =>
  function SocialButton({ buttonClasses, ...options }: Props) {
    const { isBusy, signIn } = useSocialSignIn(provider, options);
    return (
      <SocialButtonContainer
        label={name}
        testID={`${provider}-button`}
        containerClasses={buttonClasses}
        isBusy={isBusy}
        onPress={signIn}
      >
        <Logo />
      </SocialButtonContainer>
    );
  };

export const GoogleButton = buttonFor('google', 'Google', GoogleLogo);
export const FacebookButton = buttonFor('facebook', 'Facebook', FacebookLogo);
/** Only for iPhones that have this sign-in: see `apple.isSupported`. */
export const AppleButton = buttonFor('apple', 'Apple', AppleLogo);
