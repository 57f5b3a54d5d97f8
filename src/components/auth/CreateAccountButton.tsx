/*
 * The sign-up button with its fixed label, test ID and debounce; callers supply the press handler
 * and may change variant, width and styling.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import translate from '@/i18n';
import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import type { ButtonVariant } from '@/components/kit/buttons/buttonVariants';

interface Props {
  onPress: () => void;
  variant?: ButtonVariant;
  isFullLength?: boolean;
  classes?: string;
  buttonStyles?: StyleProp<ViewStyle>;
}

/**
 * Without options it is a full-width primary button. Classes and style objects are passed on
 * separately, and neither has a default.
 */
export function CreateAccountButton({
  onPress,
  variant = 'PRIMARY',
  isFullLength = true,
  classes,
  buttonStyles,
}: Props) {
  return (
    <ButtonWithLogAnalyticsOnPress
      testID="create-account-button"
      variant={variant}
      isFullLength={isFullLength}
      buttonClasses={classes}
      buttonStyles={buttonStyles}
      hasDebounce
      onPress={onPress}
    >
      {translate('onboarding.signUp')}
    </ButtonWithLogAnalyticsOnPress>
  );
}
