/*
 * Collects an address and a password and passes them on once they meet the rules. Checks come in
 * two stages: `validate` stops missing values and malformed addresses with an error at the field,
 * and `signUp` then stops a weak password, for which the list of rules below the fields serves as
 * the message. Both the button and the keyboard go through the same `submit`. The component does
 * no request itself: the parent reports one through `isBusy`.
 */
import { useId, useState } from 'react';
import { Field, Form } from 'react-final-form';
import { Platform, View } from 'react-native';

import { PasswordField } from '@/components/auth/PasswordField';
import { useWrongFields } from '@/components/frames/useWrongFields';
import { announce } from '@/components/kit/announce';
import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { Input } from '@/components/kit/inputs/Input';
import { tailwind } from '@/components/kit/style';
import translate from '@/i18n';
import { isValidEmail } from '@/utilities/email';
import { isStrongPassword, passwordRules } from './passwordRules';
import { PasswordStrengthVerification } from './PasswordStrengthVerification';

interface Props {
  /**
   * Must not change while the form is open: Final Form starts over with new initial values, which
   * would drop what was typed.
   */
  initialEmail?: string;
  isBusy: boolean;
  /**
   * Told of the address while it is typed, so the parent can keep it. There is no such call for
   * the password.
   */
  onEmailChange?: (email: string) => void;
  /** Called with a valid address and a password that meets every rule. */
  onSubmit: (email: string, password: string) => void;
}

/**
 * Also the shape of the errors, which Final Form expects under the names of the fields. The values
 * are optional because it keeps an emptied field as undefined.
 */
interface Values {
  email?: string;
  password?: string;
}

/**
 * An empty result lets the submission through. Each field gets one message at most: "kim@example"
 * is only called invalid, and an empty address only required.
 */
function validate({ email, password }: Values): Values {
  const errors: Values = {};
  if (!email) errors.email = translate('createAccountScreen.form.errors.email');
  else if (!isValidEmail(email)) errors.email = translate('errors.inputValidation.invalidEmail');
  // A weak password is no error here. It passes on to `signUp`, which points to the rules instead
  // of adding a message at the field.
  if (!password) errors.password = translate('createAccountScreen.form.errors.password');
  return errors;
}

/** A browser reads the list of rules with the field. Phones don't know that the two belong together. */
function tellMissedRules(password: string): void {
  // On the web `problemId` ties the field to the list, so an announcement would say the same
  // twice.
  if (Platform.OS === 'web') return;
  const missed = passwordRules(password).filter(({ holds }) => !holds);
  const tell = ({ name }: (typeof missed)[number]) =>
    translate('signUpSteps.ruleMissed', { rule: translate(`passwordStrengh.${name}`) });
  // One announcement for the whole list, because separate ones could cut each other off.
  // "dinner-at-six" gives two lines, for the uppercase letter and the number.
  announce(missed.map(tell).join('\n'));
}

/** The password is only kept in this form, and is gone when it closes. */
export function AccountForm({ initialEmail, isBusy, onEmailChange, onSubmit }: Props) {
  const { fields, leadToWrongField } = useWrongFields();
  // Given to the list as its id and to the password field as `problemId`, which is how the two are
  // linked.
  const rulesId = useId();
  // A weak password passes `validate`, so submitting it doesn't mark the field as touched. This
  // flag brings out the problem in that case. It is never set back, which does no harm because
  // `isWeak` ends when the password meets the rules.
  const [isRefused, setIsRefused] = useState(false);
  const signUp = ({ email = '', password = '' }: Values) => {
    // Final Form calls this only when `validate` found nothing, so both values are filled in by
    // now.
    if (!isStrongPassword(password)) {
      setIsRefused(true);
      tellMissedRules(password);
      return;
    }
    // Keyboards put a blank behind an address that they complete.
    onSubmit(email.trim(), password);
  };

  return (
    <Form<Values> initialValues={{ email: initialEmail }} validate={validate} onSubmit={signUp}>
      {({ form, values }) => {
        // The form is submitted first, since a failed validation marks the fields as touched and
        // shows their errors. Only then is there a wrong field to lead to.
        const submit = () => {
          void form.submit();
          leadToWrongField();
        };
        // An empty password doesn't count as weak, because it already has the message that it is
        // required.
        const isWeak = !!values.password && !isStrongPassword(values.password);
        return (
          <View>
            <Fieldset isSaving={isBusy} fields={fields} onSubmit={submit}>
              <Field<string> name="email">
                {(field) => (
                  <Input
                    {...field}
                    InputTestID="email"
                    placeholder={translate('createAccountScreen.form.placeholders.email')}
                    keyboardType="email-address"
                    inputContentType="username"
                    onChange={onEmailChange}
                  />
                )}
              </Field>
              <Field<string> name="password">
                {(field) => (
                  <PasswordField
                    {...field}
                    problemId={(field.meta.touched || isRefused) && isWeak ? rulesId : undefined}
                    InputTestID="password"
                    placeholder={translate('createAccountScreen.form.placeholders.password')}
                    inputContentType="newPassword"
                  />
                )}
              </Field>
            </Fieldset>
            <PasswordStrengthVerification id={rulesId} password={values.password} />
            <View style={tailwind('mt-4')}>
              <ButtontWithLoader
                testID="create-account-button"
                haveShadow
                isLoading={isBusy}
                isDisabled={isBusy}
                onPress={submit}
              >
                {translate('createAccountScreen.form.signup')}
              </ButtontWithLoader>
            </View>
          </View>
        );
      }}
    </Form>
  );
}
