import { useContext } from 'react';
import { Button, type ButtonProps } from '@/components/kit/buttons/Button';
import { NO_SLOP } from '@/components/kit/buttons/noSlop';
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
}

/** What the buttons of a week share: a small label, unless the person reads large texts. */
export function WeekButton({
  onPress,
  classes = '',
  isFullLength = true,
  isSmall,
  testID = '',
  ...button
}: WeekButtonProps & Pick<ButtonProps, 'variant' | 'children'>) {
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  return (
    <Button
      {...button}
      testID={testID}
      onPress={() => onPress?.()}
      isFullLength={isFullLength}
      isSmall={isSmall ?? !hasActiveZoomText}
      // They stand close to each other, and a press that strays must not skip a week.
      hitSlop={NO_SLOP}
      buttonClasses={`min-h-11 px-4 py-2 ${classes}`}
    />
  );
}
