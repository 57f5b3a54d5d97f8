import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Logo } from '@/components/kit/drawings/Logo';
import { Groceries } from '@/components/auth/Groceries';
import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { FloatingButton } from '@/components/kit/buttons/FloatingButton';
import { ModalPage } from '@/components/frames/ModalPage';
import { tailwind } from '@/components/kit/style';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { resetState } from '@/state/forgotPassword/actions';
import { ResetEmailForm } from './ResetEmailForm';
import { ResetEmailSent } from './ResetEmailSent';

/** Has an e-mail sent that leads to a new password. */
export function ForgotPassword() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const isSent = useAppSelector(
    ({ forgotPasswordReducer }) => forgotPasswordReducer.state === STATES.SUCCESS,
  );

  useEffect(() => {
    dispatch(resetState());
  }, [dispatch]);

  return (
    // Android's own buttons would lie over ours.
    <SafeAreaView edges={['bottom']} style={tailwind('flex-1 bg-white')}>
      <View style={tailwind('flex-1')}>
        <ModalPage
          testID="forgot-password-page"
          hasTabs
          pageClasses="bg-white"
          scrollEnabled
          scrollViewContentContainerStyles="pb-24"
        >
          <View style={tailwind('items-center mt-4 mb-16')}>
            <Logo />
          </View>
          {isSent ? <ResetEmailSent /> : <ResetEmailForm />}
          {!isSent && <Groceries />}
        </ModalPage>
        <FloatingButton classes="pb-4">
          <ButtonWithLogAnalyticsOnPress
            testID="back-to-login-button"
            variant="SECONDARY"
            isFullLength
            hasDebounce
            onPress={() => navigation.goBack()}
          >
            {translate('forgotPassword.backToLogin')}
          </ButtonWithLogAnalyticsOnPress>
        </FloatingButton>
      </View>
    </SafeAreaView>
  );
}
