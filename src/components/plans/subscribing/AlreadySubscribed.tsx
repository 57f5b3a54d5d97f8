import { useNavigation, type NavigationProp } from '@react-navigation/native';

import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { Detour } from './Detour';

/** For a visitor who turns out to have a subscription, after logging in or subscribing elsewhere. */
export function AlreadySubscribed() {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  return (
    <Detour
      title={translate('signUpSteps.subscribed.title')}
      text={translate('signUpSteps.subscribed.text')}
      button={translate('signUpSteps.subscribed.button')}
      onPress={() => navigation.navigate('MainTabs', { screen: 'MyMenuTab' }, { pop: true })}
    />
  );
}
