import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { useUserAnonymous } from '@/hooks/user';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { IS_IPAD } from '@/services/device/platform';
import { BottomSheetWrapper, type SheetHandle } from '@/components/kit/sheets/BottomSheetWrapper';
import type { SnapPoint } from '@/components/kit/sheets/restPositions';
import { tailwind } from '@/components/kit/style';
import { LoginForm } from '@/components/auth/LoginForm';
import { OnboardingIntro } from './OnboardingIntro';

interface Props {
  /** In place of closing the sheet. Called again once the sheet is gone. */
  onDismiss?: () => void;
  ref?: Ref<SheetHandle>;
}

const INTRO = 0;
const LOGIN = 1;
const CLOSED = -1;

const snapPointsFor = (windowHeight: number): SnapPoint[] => {
  // As high as what it holds: lower, it could end with a whole line, as if there were no more.
  if (windowHeight < 700) return ['100%', '70%', windowHeight];
  if (windowHeight < 850) return ['60%', '65%', windowHeight];
  return ['50%', '55%', windowHeight];
};

/** Asks guests to sign up or to log in when they want what needs an account. */
export function OnboardingSheet({ onDismiss, ref }: Props) {
  const sheet = useRef<SheetHandle>(null);
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const { height } = useWindowDimensions();
  const [view, setView] = useState(INTRO);
  const isSignedIn = useUserAnonymous() === false;

  useImperativeHandle(ref, () => ({
    present: () => sheet.current?.present(),
    snapToIndex: (index) => sheet.current?.snapToIndex(index),
    close: () => sheet.current?.close(),
    forceClose: () => sheet.current?.forceClose(),
    dismiss: () => sheet.current?.dismiss(),
  }));

  // Whoever signed in is on the way home, and the sheet must not stay open behind them.
  useEffect(() => {
    if (isSignedIn) sheet.current?.forceClose();
  }, [isSignedIn]);

  const show = (next: number) => {
    setView(next);
    sheet.current?.snapToIndex(next);
  };
  const signUp = () => {
    sheet.current?.close();
    navigation.navigate('Upsell');
  };

  return (
    <BottomSheetWrapper
      ref={sheet}
      snapPoints={snapPointsFor(height)}
      enableDynamicSizing
      isScrollView
      showBackButton={view === LOGIN}
      onBackButtonPress={() => show(INTRO)}
      onDismiss={onDismiss}
      onChange={(index) => {
        if (index === CLOSED) setView(INTRO);
      }}
      keyboardBehavior={IS_IPAD ? 'fillParent' : 'interactive'}
      keyboardBlurBehavior="restore"
      accessibilityLabel={translate(view === LOGIN ? 'loginModal.title' : 'onboarding.signUp')}
    >
      <View style={tailwind('px-4 pb-6')}>
        {view === LOGIN ? (
          <LoginForm showIntroText={false} useBottomSheetInput />
        ) : (
          <OnboardingIntro
            onSignUp={signUp}
            onLogIn={() => show(LOGIN)}
            onSkip={() => sheet.current?.close()}
          />
        )}
      </View>
    </BottomSheetWrapper>
  );
}
