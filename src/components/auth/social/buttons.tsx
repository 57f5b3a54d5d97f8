/*
 * Makes the three social sign-in buttons with one factory that ties a provider, a spoken name and
 * a logo together. A press runs `signIn` from the hook, and the hook's busy flag returns to the
 * container to block further presses.
 */
import type { ComponentType } from 'react';

import { LOGIN_PROVIDERS } from '@/services/identity/loginProviders';
import type { SocialProvider } from '@/services/identity/social';
import { AppleLogo, FacebookLogo, GoogleLogo } from './logos';
import { SocialButtonContainer } from './SocialButtonContainer';
import { useSocialSignIn, type SocialSignInOptions } from './useSocialSignIn';

interface Props extends SocialSignInOptions {
  buttonClasses?: string;
  /** Another sign-in is under way. */
  isDisabled?: boolean;
}

/**
 * Called once per provider as the module loads. Calling it during a render would create a new
 * component type each time, so React would remount the button and lose its busy state.
 */
const buttonFor = (provider: SocialProvider, name: string, Logo: ComponentType) =>
  function SocialButton({ buttonClasses, isDisabled, ...options }: Props) {
    const { isBusy, signIn } = useSocialSignIn(provider, options);
    return (
      <SocialButtonContainer
        label={name}
        testID={`${provider}-button`}
        containerClasses={buttonClasses}
        isBusy={isBusy}
        isDisabled={isDisabled}
        onPress={signIn}
      >
        <Logo />
      </SocialButtonContainer>
    );
  };

export const GoogleButton = buttonFor(LOGIN_PROVIDERS.GOOGLE, 'Google', GoogleLogo);
export const FacebookButton = buttonFor(LOGIN_PROVIDERS.FACEBOOK, 'Facebook', FacebookLogo);
/** Only for iPhones that have this sign-in: see `apple.isAppleAuthSupported`. */
export const AppleButton = buttonFor(LOGIN_PROVIDERS.APPLE, 'Apple', AppleLogo);
