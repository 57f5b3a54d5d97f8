/*
 * The counterpart of the skip button: the differing role lets WeekButton tell the two apart in the
 * place they share.
 */
import { nonBreaking } from '@/formatting/nonBreaking';
import translate from '@/i18n';
import { WeekButton, type WeekButtonProps } from './WeekButton';

interface Props extends WeekButtonProps {
  /** As people read it: "Tomorrow". */
  date?: string;
}

/**
 * The red is left out while disabled, so it does not cover the button's own look. `trim` removes
 * the space left by an empty date.
 */
export const UnskipButton = ({ date = '', classes = '', textClasses = '', ...button }: Props) => (
  <WeekButton
    {...button}
    role="unskip"
    variant="SECONDARY"
    classes={`${button.isDisabled ? '' : 'bg-red border-red'} ${classes}`}
    textClasses={`${button.isDisabled ? '' : 'text-white'} ${textClasses}`}
  >
    {`${translate('buttons.unskip')} ${nonBreaking(date)}`.trim()}
  </WeekButton>
);
