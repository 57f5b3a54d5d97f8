import { useContext } from 'react';
import { Button, type ButtonProps } from '@/components/kit/buttons/Button';
import { NO_SLOP } from '@/components/kit/buttons/noSlop';
import { useSharedPlace } from '@/components/kit/focus/useSharedPlace';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';

export interface WeekButtonProps extends Partial<
  Pick<
    ButtonProps,
    | 'isFullLength'
    | 'isSmall'
    | 'isDisabled'
    | 'testID'
    | 'accessibilityLabel'
    | 'textClasses'
    | 'buttonStyles'
    | 'textStyles'
  >
> {
  onPress?: () => void;
  classes?: string;
  /** The week that a button skips or takes back: the other one follows in its place. */
  week?: string;
}

/** What the buttons of a week share: a small label, unless the person reads large texts. */
export function WeekButton({
  onPress,
  classes = '',
  isFullLength = true,
  isSmall,
  testID = '',
  week = '',
  role = '',
  ...button
}: WeekButtonProps & Pick<ButtonProps, 'variant' | 'children'> & { role?: string }) {
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  const { ref, leave } = useSharedPlace(`week ${week || button.accessibilityLabel}`, role);
  return (
    <Button
      {...button}
      ref={ref}
      testID={testID}
      onPress={() => {
        leave();
        onPress?.();
      }}
      isFullLength={isFullLength}
      isSmall={isSmall ?? !hasActiveZoomText}
      // They stand close to each other, and a press that strays must not skip a week.
      hitSlop={NO_SLOP}
      buttonClasses={`min-h-11 px-4 py-2 ${classes}`}
    />
  );
}
