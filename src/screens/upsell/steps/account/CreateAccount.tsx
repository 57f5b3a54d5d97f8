/*
 * Lays out the account step: the chosen plan, the form, the social buttons and a way to the login
 * for those who have an account. `useSignUp` holds the state of both ways to sign up and gets
 * `goToNext` to call on success, so one busy flag locks the form and the social buttons together,
 * and one error type feeds one alert. The typed address goes to `emailDraft`, which outlives the
 * form. The page scrolls itself to the form when an error turns up.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { View } from 'react-native';

import { SocialButtons } from '@/components/auth/SocialButtons';
import { SplitDivider } from '@/components/auth/SplitDivider';
import { PrivacyPolicyLink, TermsOfServiceLink } from '@/components/content/links/ExternalLink';
import { reveal, RevealContext, type PagePart } from '@/components/frames/pageScrolling';
import { COLUMN } from '@/components/kit/layout/column';
import { ScrollView } from '@/components/kit/lists/scrolling';
import { Alert } from '@/components/kit/notices/Alert';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { PressableText } from '@/components/kit/text/PressableText';
import { MultiBoxPromo } from '@/components/plans/multiBox/MultiBoxPromo';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { SCREENS } from '@/navigation/screens';
import { ERRORS } from '@/state/signup/errors';
import type { CreateAccountProps } from '../../types';
import { Section } from '../Section';
import { AccountForm } from './AccountForm';
import { ChosenPlan } from './ChosenPlan';
import { useSignUp } from './useSignUp';

/**
 * Needs an entry for each error type that `useSignUp` can give, because the alert looks its title
 * up here. `as const` keeps the keys literal, so `translate` can check them.
 */
const ERROR_TEXTS = {
  [ERRORS.EMAIL_EXISTS]: 'signupScreen.form.errors.existingEmail',
  [ERRORS.GENERIC_SERVER_ERROR]: 'errors.generic-error.title',
} as const;

/** Creates an account with an e-mail address and a password, or with a social sign-in. */
export function CreateAccount({
  goToNext,
  parentPlan,
  showMultiBoxPromo = false,
  emailDraft,
}: CreateAccountProps) {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  // What remains in `social` goes to the social buttons as it is, so a new field in the result of
  // the hook would become a prop of theirs.
  const { isBusy, errorType, signUp, ...social } = useSignUp(goToNext);
  // Read once, at the first render. Typing changes the draft through `keep`, and reading it again
  // on each render would hand the form new initial values while somebody types in it.
  const [initialEmail] = useState(() => emailDraft?.read());

  // The buttons lie far enough down for the alert to be out of sight.
  const page = useRef<ComponentRef<typeof ScrollView>>(null);
  // Marks the card and not the alert, because the alert only exists while there is an error.
  const form = useRef<PagePart>(null);
  // Runs after the render that adds the alert, so the page scrolls to the card in its new state.
  // An error that stays the same from one render to the next doesn't scroll the page again.
  useEffect(() => {
    if (errorType && form.current) reveal(page.current, form.current);
  }, [errorType]);

  // Taps count as handled so that a press on a button works at once while the keyboard is open,
  // instead of only closing it. The context lets parts further down ask this page to scroll to
  // them without having its ref. The login link reads the draft at the press, not at the render,
  // and so takes along the address as it was last typed.
  return (
    <ScrollView
      ref={page}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      style={tailwind('flex-1 bg-grey-light')}
      contentContainerStyle={COLUMN}
    >
      <RevealContext value={(part) => reveal(page.current, part)}>
        {showMultiBoxPromo && <MultiBoxPromo showGetToKnowYou />}
        <View style={tailwind('p-4 gap-3')}>
          <ChosenPlan parentPlan={parentPlan} />
          <View ref={form}>
            <Section>
              {errorType && <Alert type="error" title={translate(ERROR_TEXTS[errorType])} />}
              <AccountForm
                initialEmail={initialEmail}
                isBusy={isBusy}
                onEmailChange={emailDraft?.keep}
                onSubmit={signUp}
              />
              <Terms />
              <SplitDivider text={translate('createAccountScreen.or')} containerClass="my-3" />
              <SocialButtons {...social} isDisabled={isBusy} sourceScreen={SCREENS.signup} />
            </Section>
          </View>
          <View style={tailwind('flex-row flex-wrap items-center justify-center space-x-2')}>
            <BaseText
              text={translate('createAccountScreen.form.haveAccountAlready')}
              classes="text-sm"
            />
            <PressableText
              text={translate('createAccountScreen.form.loginHere')}
              classes="min-h-11 justify-center"
              textClasses="text-sm text-teal underline"
              onPress={() => navigation.navigate('Login', { email: emailDraft?.read() })}
            />
          </View>
        </View>
      </RevealContext>
    </ScrollView>
  );
}

/**
 * Shared by the sentence and both links, because a link with a size of its own would stand out
 * from the line.
 */
const SMALL_PRINT = { fontSize: 10, lineHeight: 18 };

/**
 * The links sit inside one text, so the sentence wraps as a whole. Spaces around them have to come
 * from the translations or the links, since JSX drops the line breaks between these parts.
 */
const Terms = () => (
  <BaseText
    classes="mt-3 text-center text-grey-dark"
    styles={SMALL_PRINT}
    text={
      <>
        {translate('createAccountScreen.form.conditions.agree')}
        <TermsOfServiceLink styles={SMALL_PRINT} />
        {translate('createAccountScreen.form.conditions.and')}
        <PrivacyPolicyLink styles={SMALL_PRINT} />
      </>
    }
  />
);
