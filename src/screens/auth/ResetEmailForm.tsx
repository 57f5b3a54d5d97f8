import { View } from 'react-native';
import { Form } from 'react-final-form';

import { EmailField } from '@/components/auth/EmailField';
import { FormAlert } from '@/components/auth/FormAlert';
import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { tailwind } from '@/components/kit/style';
import translate from '@/i18n';
import { isValidEmail } from '@/utilities/email';
import type { ResetOutcome } from './sendResetEmail';

interface Props {
  /** Why the last e-mail was not sent. */
  failure?: Exclude<ResetOutcome, 'sent'>;
  onSubmit: (email: string) => Promise<void>;
}

interface Values {
  email?: string;
}

function validate({ email }: Values): Values {
  if (!email) return { email: translate('signupScreen.form.errors.email') };
  if (isValidEmail(email)) return {};
  return { email: translate('errors.inputValidation.invalidEmail') };
}

export function ResetEmailForm({ failure, onSubmit }: Props) {
  return (
    <Form<Values> onSubmit={({ email = '' }) => onSubmit(email)} validate={validate}>
      {({ handleSubmit, submitting }) => (
        <View>
          {failure && <FormAlert about={failure} />}
          <Fieldset isSaving={submitting}>
            <EmailField onSubmitEditing={() => void handleSubmit()} />
          </Fieldset>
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
