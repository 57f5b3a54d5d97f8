import { View } from 'react-native';

import { BusyOverlay } from '../overlays/BusyOverlay';
import { Button, type ButtonProps } from './Button';
import { styleOf } from '../style';
import { useInert } from '../overlays/useInert';

interface Props extends Pick<
  ButtonProps,
  | 'variant'
  | 'isDisabled'
  | 'accessibilityLabel'
  | 'testID'
  | 'isFloating'
  | 'buttonClasses'
  | 'buttonStyles'
  | 'textClasses'
  | 'textStyles'
  | 'haveShadow'
  | 'icon'
  | 'children'
  | 'ref'
> {
  onPress?: () => void;
  /** Covers the button with a spinner; it takes no presses meanwhile. */
  isLoading?: boolean;
  /** Classes of the cover. */
  classes?: string;
  indicatorSize?: 'small' | 'large' | number;
  indicatorColor?: string;
}

/** A full-width button for what takes a moment. */
export function ButtontWithLoader({
  onPress,
  isDisabled = false,
  isLoading = false,
  classes = '',
  indicatorSize,
  indicatorColor,
  isFloating = false,
  textStyles,
  ...button
}: Props) {
  const covered = useInert(isLoading);
  return (
    <View style={styleOf('w-full', isFloating && FLOATING)}>
      <View ref={covered}>
        <Button
          {...button}
          isFullLength
          // A browser takes the focus from a disabled button, and it would not come back after the work.
          isDisabled={isDisabled && !isLoading}
          appearDisabled={isDisabled}
          // The spinner takes the place of the label, which keeps the button's size.
          textStyles={[textStyles, isLoading && { opacity: 0 }]}
          onPress={() => !isLoading && onPress?.()}
        />
      </View>
      {isLoading && (
        <BusyOverlay
          classes={`rounded-full ${classes}`}
          indicatorSize={indicatorSize}
          indicatorColor={indicatorColor}
        />
      )}
    </View>
  );
}

const FLOATING = { position: 'absolute', width: 'auto', bottom: 16, left: 16, right: 16 } as const;

/** @public */
export default ButtontWithLoader;
