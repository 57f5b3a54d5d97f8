/*
 * Draws a form with one e-mail field and a send button, and checks the address before it leaves
 * the form. The text itself belongs to the parent: it comes in as `inputValue` and goes out
 * through `onInputChange`. The only state kept here is the error of the form's own check.
 * Submitting the field and pressing the button both run `send`, which either passes the address on
 * or leads the customer to the wrong field.
 */
import { useContext, useState, type ReactNode } from 'react';
import { View } from 'react-native';

import { useWrongFields } from '@/components/frames/useWrongFields';
import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { Input } from '@/components/kit/inputs/Input';
import { NO_INPUT } from '@/components/kit/inputs/Input/fieldTypes';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import { isWholeEmail } from '@/utilities/email';

interface Props {
  title?: ReactNode;
  description: string;
  inputPlaceholder: string;
  inputButtonText: string;
  /** Why the last address was not taken. */
  inputErrorMessage?: string;
  /**
   * Owned by the parent, which can empty it after a success or keep it after a refusal.
   */
  inputValue: string;
  onInputChange: (text: string) => void;
  isSending: boolean;
  /**
   * Gets the trimmed address, and only one that passed `isWholeEmail`.
   */
  onInputButtonPress: (address: string) => void;
  classes?: string;
}

/** Asks for a friend's e-mail address. */
export function ShareField({
  title,
  description,
  inputPlaceholder,
  inputButtonText,
  inputErrorMessage,
  inputValue,
  onInputChange,
  isSending,
  onInputButtonPress,
  classes = '',
}: Props) {
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  const [ownError, setOwnError] = useState<string>();
  const { fields, leadToWrongField } = useWrongFields();

  const send = () => {
    // Keyboards put a blank behind the word that they complete.
    const address = inputValue.trim();
    const isValid = isWholeEmail(address);
    // Set on each attempt, so a valid address also removes the message of an earlier one.
    setOwnError(isValid ? undefined : translate('errors.inputValidation.invalidEmail'));
    if (isValid) onInputButtonPress(address);
    else leadToWrongField();
  };
  // Typing removes only the form's own error. `inputErrorMessage` shows again from then on, until
  // the parent takes it back.
  const type = (text: string) => {
    onInputChange(text);
    setOwnError(undefined);
  };

  return (
    <View style={tailwind(`gap-1 ${classes}`)}>
      {!!title && <TitleText text={title} classes="text-base" />}
      <BaseText text={description} classes="text-sm text-grey-dark" />
      <Fieldset isSaving={isSending} fields={fields} onSubmit={send}>
        <Input
          input={{ ...NO_INPUT, value: inputValue, onChange: type }}
          meta={{ touched: true, error: ownError ?? inputErrorMessage }}
          InputTestID="share-email"
          placeholder={inputPlaceholder}
          keyboardType="email-address"
          height={hasActiveZoomText ? '16' : '12'}
          classes="mb-1.5"
        />
      </Fieldset>
      <ButtontWithLoader
        testID="share-field__send-button"
        variant="SECONDARY"
        isLoading={isSending}
        onPress={send}
      >
        {inputButtonText}
      </ButtontWithLoader>
    </View>
  );
}
