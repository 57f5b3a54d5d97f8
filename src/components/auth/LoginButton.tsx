/*
 * The log-in button, with fixed label, test ID and debounce. Unlike the sign-up button it is tied
 * to the secondary variant, so callers set only width and classes.
 */
import translate from '@/i18n';
import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';

interface Props {
  onPress: () => void;
  isFullLength?: boolean;
  classes?: string;
}

export function LoginButton({ onPress, isFullLength = true, classes }: Props) {
  return (
    <ButtonWithLogAnalyticsOnPress
      testID="login-button"
      variant="SECONDARY"
      isFullLength={isFullLength}
      buttonClasses={classes}
      hasDebounce
      onPress={onPress}
    >
      {translate('onboarding.login')}
    </ButtonWithLogAnalyticsOnPress>
  );
}
