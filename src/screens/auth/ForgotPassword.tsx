/*
 * Shows either the form that asks for an address or the notice that the e-mail was sent, depending
 * on the outcome `useSave` reports. A submitted address goes from `ResetEmailForm` through `send`
 * to `sendResetEmail`, whose result comes back as `outcome`. The page draws from that outcome and
 * not from the store slice, which it only resets on mounting. `tellWhoLeft` puts the same outcome
 * into a toast that names the address.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { VXLogo } from '@/components/kit/drawings/VXLogo';
import { Groceries } from '@/components/auth/Groceries';
import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { FloatingButton } from '@/components/kit/buttons/FloatingButton';
import { ModalPage } from '@/components/frames/ModalPage';
import { tailwind } from '@/components/kit/style';
import { useAppStore } from '@/hooks/store';
import { about, showNotSavedToast, showSavedToast, useSave, type SavePlace } from '@/hooks/useSave';
import translate from '@/i18n';
import { resetState } from '@/state/forgotPassword/actions';
import { ResetEmailForm } from './ResetEmailForm';
import { ResetEmailSent } from './ResetEmailSent';
import { sendResetEmail, type ResetOutcome } from './sendResetEmail';

/**
 * It stands at module level so that it outlives the page; a map made inside the component would be
 * a new one at each mount.
 */
const RESETS: SavePlace<string, ResetOutcome> = new WeakMap();

/** Another address may have been typed since, so this one is named. */
function tellWhoLeft(outcome: ResetOutcome, email: string): void {
  // A failure is a key prefix: 'errors.generic-error' is looked up as 'errors.generic-error.desc'
  // first, and as 'errors.generic-error.title' if that text is empty.
  if (outcome === 'sent') showSavedToast(about(email, translate('forgotPassword.sent')));
  else
    showNotSavedToast(about(email, translate(`${outcome}.desc`) || translate(`${outcome}.title`)));
}

/** Has an e-mail sent that leads to a new password. */
export function ForgotPassword() {
  const navigation = useNavigation();
  const { dispatch } = useAppStore();
  const {
    save: send,
    isSaving,
    outcome,
    sentBefore,
  } = useSave({
    task: (email: string) => sendResetEmail(dispatch, email),
    tellWhoLeft,
    place: RESETS,
  });
  // This constant also narrows the type: where it is false, TypeScript knows `outcome` is not
  // 'sent', which the `failure` property of the form requires.
  const isSent = outcome === 'sent';

  // The slice may still hold the result of an earlier visit, so it is put back once on mounting.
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
            <VXLogo />
          </View>
          {isSent ? (
            <ResetEmailSent />
          ) : (
            <ResetEmailForm
              failure={outcome}
              isSending={isSaving}
              emailSent={sentBefore}
              onSubmit={send}
            />
          )}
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
