/*
 * Fixes the role and variant after the caller's props, so that neither can be overridden by them.
 */
import translate from '@/i18n';
import { WeekButton, type WeekButtonProps } from './WeekButton';

interface Props extends WeekButtonProps {
  buttonText?: string;
}

export const SkipButton = ({ buttonText, ...button }: Props) => (
  <WeekButton {...button} role="skip" variant="SECONDARY">
    {buttonText ?? translate('buttons.skip')}
  </WeekButton>
);
