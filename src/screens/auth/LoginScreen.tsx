/*
 * Lays out the login page: logo, `LoginForm`, an optional invitation to create an account, and the
 * groceries drawing. The signing in itself is left to `LoginForm`; the page only passes it an
 * address from the route and the styling it was given. With no properties set it is a complete
 * page that scrolls and can be closed, and whoever embeds it switches parts off.
 */
import {
  useNavigation,
  useRoute,
  type NavigationProp,
  type RouteProp,
} from '@react-navigation/native';
import { View } from 'react-native';

import { VXLogo } from '@/components/kit/drawings/VXLogo';
import { CreateAccountButton } from '@/components/auth/CreateAccountButton';
import { LoginForm } from '@/components/auth/LoginForm';
import { BaseText } from '@/components/kit/text/BaseText';
import { ModalPage } from '@/components/frames/ModalPage';
import { tailwind } from '@/components/kit/style';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { Groceries } from '@/components/auth/Groceries';

/**
 * Each property is optional and has its default in the component. `closeEnabled`, `isFullWidth`
 * and `scrollEnabled` go to the frame, the two class strings to the form.
 */
interface Props {
  showCreateAccount?: boolean;
  showIntroText?: boolean;
  closeEnabled?: boolean;
  isFullWidth?: boolean;
  scrollEnabled?: boolean;
  inputClasses?: string;
  buttonClasses?: string;
}

/** The way back in for customers. */
export function LoginScreen({
  showCreateAccount = true,
  showIntroText = true,
  closeEnabled = true,
  isFullWidth = false,
  scrollEnabled = true,
  inputClasses = '',
  buttonClasses = '',
}: Props) {
  // The sign-up button navigates with `pop`, so an 'Upsell' page already in the stack is returned
  // to and no second one is put on top.
  const navigation = useNavigation<NavigationProp<RootParams>>();
  // The route may be opened without parameters, in which case the form gets no initial address.
  const { params } = useRoute<RouteProp<RootParams, 'Login'>>();
  return (
    <ModalPage
      testID="login-page"
      pageClasses="bg-white"
      closeEnabled={closeEnabled}
      isFullWidth={isFullWidth}
      scrollEnabled={scrollEnabled}
      bottomViewStyles={NO_SPACE}
    >
      <View style={tailwind('items-center mt-4 mb-6')}>
        <VXLogo />
      </View>
      <LoginForm
        initialEmail={params?.email}
        showIntroText={showIntroText}
        inputClasses={inputClasses}
        buttonClasses={buttonClasses}
      />
      {showCreateAccount && (
        <View style={tailwind('mt-8')}>
          <BaseText
            text={translate('loginModal.notAMember')}
            classes="text-base text-center mb-3"
          />
          <CreateAccountButton
            variant="SECONDARY"
            onPress={() => navigation.navigate('Upsell', undefined, { pop: true })}
          />
        </View>
      )}
      <Groceries />
    </ModalPage>
  );
}

/**
 * It may stand below the component because it is read only on rendering, when the module has
 * finished loading. Being one constant, it is the same object at each render.
 */
const NO_SPACE = { height: 0 };
