/*
 * Collects an email address for the waitlist and passes it on once it looks complete. The text and
 * its validation error live here, while the progress and failure of the request arrive as props
 * from the parent that sends it. The button and the return key both run `join`, so they share one
 * check.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { useWrongFields } from '@/components/frames/useWrongFields';
import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { Input } from '@/components/kit/inputs/Input';
import { NO_INPUT } from '@/components/kit/inputs/Input/fieldTypes';
import { tailwind } from '@/components/kit/style';
import translate from '@/i18n';
import { isWholeEmail } from '@/utilities/email';
import { Busy, Message, Problem } from './sectionParts';

interface Props {
  isJoining: boolean;
  /**
   * Adds a message but leaves the form as it is, so the visitor can press the same button again
   * without retyping the address.
   */
  hasFailed: boolean;
  onJoin: (email: string) => void;
  onClose: () => void;
}

export function WaitlistConfirmationSection({ isJoining, hasFailed, onJoin, onClose }: Props) {
  const [email, setEmail] = useState('');
  // Written by `join` alone. An error therefore stays while the visitor corrects the text, and
  // goes at the next valid attempt.
  const [emailError, setEmailError] = useState<string>();
  const { fields, leadToWrongField } = useWrongFields();

  const join = () => {
    // Keyboards put a blank after an address that they complete.
    const address = email.trim();
    const isValid = isWholeEmail(address);
    // Set on success too, or the message from an earlier attempt would remain above a request that
    // is already running.
    setEmailError(isValid ? undefined : translate('errors.inputValidation.invalidEmail'));
    if (isValid) onJoin(address);
    else leadToWrongField();
  };

  return (
    <View style={tailwind('gap-3')}>
      <Message
        title={translate('availabilityCheck.get_notified_first.title')}
        description={translate('availabilityCheck.get_notified_first.description')}
      />
      <Fieldset fields={fields} onSubmit={join}>
        <Input
          InputTestID="waitlist-email"
          placeholder={translate('availabilityCheck.get_notified_first.emailAddress')}
          keyboardType="email-address"
          input={{ ...NO_INPUT, value: email, onChange: setEmail }}
          meta={{ touched: true, error: emailError }}
        />
      </Fieldset>
      {hasFailed && <Problem text={translate('errors.generic-error.title')} />}
      <ButtonWithLogAnalyticsOnPress testID="join-waitlist" isFullLength onPress={join}>
        {translate('availabilityCheck.get_notified_first.joinWaitlist')}
      </ButtonWithLogAnalyticsOnPress>
      <ButtonWithLogAnalyticsOnPress
        testID="remind-me-later"
        variant="SECONDARY"
        isFullLength
        onPress={onClose}
      >
        {translate('availabilityCheck.get_notified_first.remindMeLater')}
      </ButtonWithLogAnalyticsOnPress>
      {isJoining && <Busy />}
    </View>
  );
}
