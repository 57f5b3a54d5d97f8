/*
 * Draws the log-in form and runs its submission. LoginForm holds the sign-in state from useSignIn
 * and gives it to LoginFields, so the password and the social ways in share one busy flag and one
 * alert. A press on the button submits through submitNow, the keyboard and autofill through
 * submitSoon; both end in the form's own handleSubmit, which validates before signIn is called.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { View } from 'react-native';
import { Field, Form } from 'react-final-form';

import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { GrowingPart } from '@/components/frames/GrowingPart';
import { useWrongFields } from '@/components/frames/useWrongFields';
import { BaseText } from '@/components/kit/text/BaseText';
import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { tailwind } from '@/components/kit/style';
import { EmailField } from './EmailField';
import { ForgotPasswordButton } from './ForgotPasswordButton';
import { FormAlert } from './FormAlert';
import { PasswordField } from './PasswordField';
import { SocialButtons } from './SocialButtons';
import { SplitDivider } from './SplitDivider';
import { useDelayedSubmit } from './useDelayedSubmit';
import { useSignIn } from './useSignIn';

interface Props {
  /**
   * Fills in the email field at the start; the password always begins empty.
   */
  initialEmail?: string;
  showIntroText?: boolean;
  /** Classes of the two fields. */
  inputClasses?: string;
  buttonClasses?: string;
  /** For the form inside a bottom sheet, which then makes room for the keyboard. */
  useBottomSheetInput?: boolean;
}

/**
 * Serves as the shape of the errors too: validate puts each message under the name of its field.
 */
interface LoginValues {
  email?: string;
  password?: string;
}

/**
 * An undefined entry counts as no error for the form. Only emptiness is checked here: "ann" passes
 * as an email, and it is left to the sign-in to refuse it. The messages are translated at each
 * call, not once when the module loads.
 */
const validate = ({ email, password }: LoginValues): LoginValues => ({
  email: email ? undefined : translate('loginModal.errors.email'),
  password: password ? undefined : translate('loginModal.errors.pwd'),
});

/** Signs a guest in. It leads nowhere by itself: whoever is signed in is taken home. */
export function LoginForm({ initialEmail, ...props }: Props) {
  // Called outside the form's render function, because onSubmit needs signIn while the fields need
  // the rest of the same object.
  const road = useSignIn();
  return (
    <Form<LoginValues>
      initialValues={{ email: initialEmail }}
      validate={validate}
      onSubmit={({ email = '', password = '' }) => road.signIn(email, password)}
    >
      {({ handleSubmit }) => (
        <LoginFields {...props} road={road} submit={() => void handleSubmit()} />
      )}
    </Form>
  );
}

/**
 * The defaults apply when a caller leaves a prop out, since LoginForm passes on everything but
 * initialEmail as it came.
 */
function LoginFields({
  showIntroText = true,
  inputClasses = '',
  buttonClasses = '',
  useBottomSheetInput = false,
  road: { isBusy, alert, follow, setStatus },
  submit,
}: Omit<Props, 'initialEmail'> & { road: ReturnType<typeof useSignIn>; submit: () => void }) {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const { fields, leadToWrongField } = useWrongFields();
  // Both ways of submitting share this callback, so they validate and lead to a wrong field alike.
  const { submitNow, submitSoon, cancel } = useDelayedSubmit(() => {
    // Goes first, so the form has dealt with the submission before a wrong field is looked for.
    // With an empty field the form doesn't call onSubmit, and no sign-in starts.
    submit();
    leadToWrongField();
  });

  return (
    <View>
      {showIntroText && (
        <BaseText
          text={translate('loginModal.subTitle')}
          classes="text-base text-grey-dark text-center mb-4"
        />
      )}
      <GrowingPart>{alert && <FormAlert about={alert} />}</GrowingPart>
      <Fieldset fields={fields} onSubmit={submitSoon}>
        <EmailField classes={inputClasses} useBottomSheetInput={useBottomSheetInput} />
        <Field<string> name="password">
          {({ input, meta }) => (
            <PasswordField
              input={input}
              meta={meta}
              InputTestID="password"
              inputContentType="password"
              placeholder={translate('loginModal.pwdPlaceholder')}
              classes={inputClasses}
              useBottomSheetInput={useBottomSheetInput}
              handleAutofillSubmit={submitSoon}
            />
          )}
        </Field>
      </Fieldset>
      <View style={tailwind('mt-4')}>
        <ButtontWithLoader
          testID="login-submit-button"
          haveShadow
          isLoading={isBusy}
          isDisabled={isBusy}
          buttonClasses={buttonClasses}
          onPress={submitNow}
        >
          {translate('loginModal.loginBtn')}
        </ButtontWithLoader>
      </View>
      <ForgotPasswordButton
        classes="mt-4 mb-5"
        onPress={() => {
          // Autofill or the keyboard may have asked for a delayed submission; it is called off
          // before the screen changes, or it could still run behind the next one.
          cancel();
          navigation.navigate('ForgotPassword');
        }}
      />
      <SplitDivider text={translate('loginModal.or')} containerClass="mb-3" />
      <SocialButtons isDisabled={isBusy} onSignIn={follow} setLoginState={setStatus} />
    </View>
  );
}
