import { View } from 'react-native';
import { Form } from 'react-final-form';

import { EmailField } from '@/components/auth/EmailField';
import { FormAlert } from '@/components/auth/FormAlert';
import { codeOf } from '@/components/auth/signInFailures';
import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { tailwind } from '@/components/kit/style';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { identity } from '@/services/identity';
import { STATES } from '@/state/contract';
import { setError, setSuccess } from '@/state/forgotPassword/actions';
import { isValidEmail } from '@/utilities/email';

const EMAIL_NOT_FOUND = 'forgotPassword.errors.emailNotFound';
const GENERIC_ERROR = 'errors.generic-error';

interface Values {
  email?: string;
}

function validate({ email }: Values): Values {
  if (!email) return { email: translate('signupScreen.form.errors.email') };
  if (isValidEmail(email)) return {};
  return { email: translate('errors.inputValidation.invalidEmail') };
}

export function ResetEmailForm() {
  const dispatch = useAppDispatch();
  const { state, error } = useAppSelector((root) => root.forgotPasswordReducer);
  const alert = error === EMAIL_NOT_FOUND ? EMAIL_NOT_FOUND : GENERIC_ERROR;

  const send = async ({ email = '' }: Values) => {
    try {
      await identity.sendResetPasswordEmail(email);
      dispatch(setSuccess());
    } catch (failure) {
      const isUnknown = codeOf(failure) === 'auth/user-not-found';
      dispatch(setError(isUnknown ? EMAIL_NOT_FOUND : GENERIC_ERROR));
    }
  };

  return (
    <Form<Values> onSubmit={send} validate={validate}>
      {({ handleSubmit, submitting }) => (
        <View>
          {state === STATES.ERROR && <FormAlert about={alert} />}
          <EmailField onSubmitEditing={() => void handleSubmit()} />
          <View style={tailwind('mt-4')}>
            <ButtontWithLoader
              testID="send-reset-email-button"
              haveShadow
              isLoading={submitting}
              isDisabled={submitting}
              onPress={() => void handleSubmit()}
            >
              {translate('forgotPassword.submit')}
            </ButtontWithLoader>
          </View>
        </View>
      )}
    </Form>
  );
}
