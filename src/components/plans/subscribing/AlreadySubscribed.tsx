import { useNavigation, type NavigationProp } from '@react-navigation/native';

import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { Detour } from './Detour';

/** For a subscriber who has logged in half-way, or has subscribed elsewhere meanwhile. */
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
