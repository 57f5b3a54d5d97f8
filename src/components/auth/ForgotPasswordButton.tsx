/*
 * A centred, underlined text link for a forgotten password, which leaves the navigation to its
 * caller.
 */
import translate from '@/i18n';
import { LinkText } from '@/components/kit/text/LinkText';

interface Props {
  onPress: () => void;
  classes?: string;
}

/**
 * The empty default keeps the word "undefined" out of the class string.
 */
export function ForgotPasswordButton({ onPress, classes = '' }: Props) {
  return (
    <LinkText
      testID="forgot-password-button"
      text={translate('buttons.forgotPassword')}
      classes={`text-sm text-teal underline text-center ${classes}`}
      onPress={onPress}
    />
  );
}
