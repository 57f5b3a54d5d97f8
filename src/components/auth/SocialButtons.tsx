import { useEffect } from 'react';
import { View } from 'react-native';

import { SCREENS } from '@/navigation/screens';
import { IS_IOS } from '@/services/device/platform';
import { apple } from '@/services/identity/social';
import { tailwind } from '@/components/kit/style';
import { AppleButton, FacebookButton, GoogleButton } from './social/buttons';
import type { SocialSignInOptions } from './social/useSocialSignIn';

interface Props extends SocialSignInOptions {
  isDisabled: boolean;
}

/** The social sign-ins of a form: that of the log-in, unless another screen is named. */
export function SocialButtons(options: Props) {
  const hasApple = IS_IOS && apple.isAppleAuthSupported;
  const button = { sourceScreen: SCREENS.login, ...options };

  useEffect(() => {
    if (!hasApple) return undefined;
    // Whoever is signed in stays signed in; the next Apple sign-in asks for permission again.
    return apple.onRevoked(() => console.warn('The Apple sign-in was revoked'));
  }, [hasApple]);

  return (
    <View style={tailwind('flex-row items-center justify-center')}>
      <FacebookButton {...button} />
      <GoogleButton {...button} buttonClasses={IS_IOS ? 'mx-4' : 'ml-4'} />
      {hasApple && <AppleButton {...button} />}
    </View>
  );
}
