/*
 * Asks for an e-mail address, checks it and hands it to `onSubmit`. The button and the fieldset
 * share one `submit`, so both ways of sending pass the same check. The form does not follow the
 * request itself: `onSubmit` returns nothing to wait for, so progress and failure come back in
 * through `isSending` and `failure`.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Form } from 'react-final-form';

import { EmailField } from '@/components/auth/EmailField';
import { FormAlert } from '@/components/auth/FormAlert';
import { useWrongFields } from '@/components/frames/useWrongFields';
import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { tailwind } from '@/components/kit/style';
import translate from '@/i18n';
import { isValidEmail } from '@/utilities/email';
import type { ResetOutcome } from './sendResetEmail';

interface Props {
  /** Why the last e-mail was not sent. */
  failure?: Exclude<ResetOutcome, 'sent'>;
  isSending: boolean;
  /** The address that is being written to when the page is opened again. */
  emailSent?: string;
  onSubmit: (email: string) => void;
}

interface Values {
  email?: string;
}

/**
 * Final Form takes an empty object as valid and otherwise shows each message at the field of that
 * name. Emptiness is tested first, so '' gives the text for a missing address and
 * 'ann.example.com' the one for an invalid address.
 */
function validate({ email }: Values): Values {
  if (!email) return { email: translate('signupScreen.form.errors.email') };
  if (isValidEmail(email)) return {};
  return { email: translate('errors.inputValidation.invalidEmail') };
}

export function ResetEmailForm({ failure, isSending, emailSent, onSubmit }: Props) {
  // The state keeps the object of the first render. If `emailSent` changed later and were passed
  // on directly, the form would start afresh and lose what had been typed.
  const [initialValues] = useState<Values>({ email: emailSent });
  const { fields, leadToWrongField } = useWrongFields();
  return (
    <Form<Values>
      initialValues={initialValues}
      onSubmit={({ email = '' }) => onSubmit(email)}
      validate={validate}
    >
      {({ handleSubmit }) => {
        const submit = () => {
          // Submitting comes first, because it marks the fields as touched when the check fails;
          // only then is the wrong one sought out. The returned promise is not needed here.
          void handleSubmit();
          leadToWrongField();
        };
        return (
          <View>
            {failure && <FormAlert about={failure} />}
            <Fieldset isSaving={isSending} fields={fields} onSubmit={submit}>
              <EmailField />
            </Fieldset>
            <View style={tailwind('mt-4')}>
              <ButtontWithLoader
                testID="send-reset-email-button"
                haveShadow
                isLoading={isSending}
                isDisabled={isSending}
                onPress={submit}
              >
                {translate('forgotPassword.submit')}
              </ButtontWithLoader>
            </View>
          </View>
        );
      }}
    </Form>
  );
}
