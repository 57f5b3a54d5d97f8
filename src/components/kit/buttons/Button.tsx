import { Children, useContext, type ComponentRef, type ReactNode, type Ref } from 'react';
import {
  Text,
  type GestureResponderEvent,
  type Insets,
  type StyleProp,
  type TextStyle,
  type View,
  type ViewStyle,
} from 'react-native';

import { IS_IOS } from '@/services/device/platform';
import {
  variantsToStylesButtonMap,
  variantsToStylesTextMap,
  type ButtonVariant,
} from './buttonVariants';
import { Pressable } from './Pressable';
import { DeviceInfoContext } from '../deviceInfo';
import { COLUMN_WIDTH } from '../layout/column';
import { ANSWERS_AT_ONCE } from './pressProps';
import { FACES, MAX_ZOOM_ALLOWED, SHADOWS, styleOf, useTextStyle } from '../style';
import { DEBOUNCE_TIME, useDebouncedPress } from './useDebouncedPress';
import { WithLogAnalyticsOnPress } from './WithLogAnalyticsOnPress';

export interface ButtonProps {
  onPress: (event: GestureResponderEvent) => void;
  /** The label. */
  children?: ReactNode;
  variant?: ButtonVariant;
  /** Grey, and takes no presses. */
  isDisabled?: boolean;
  /** Grey, but still calls `onPress`, which then explains why the action is not available. */
  appearDisabled?: boolean;
  isSmall?: boolean;
  isFullLength?: boolean;
  /** Stands over the content, near the bottom edge of its parent. */
  isFloating?: boolean;
  haveShadow?: boolean;
  /** Drawn before the label. A button without a label needs an `accessibilityLabel`. */
  icon?: ReactNode;
  borderRadius?: keyof typeof RADII;
  hitSlop?: Insets;
  /** A burst of presses runs `onPress` once. */
  hasDebounce?: boolean;
  debounceTime?: number;
  /** Two presses of one moment are two, as on a counter. */
  countsEach?: boolean;
  numberOfLines?: number;
  testID: string;
  accessibilityLabel?: string;
  buttonClasses?: string;
  textClasses?: string;
  buttonStyles?: StyleProp<ViewStyle>;
  textStyles?: StyleProp<TextStyle>;
  ref?: Ref<ComponentRef<typeof View>>;
}

const RADII = { full: 9999, lg: 8, md: 6, sm: 4, none: 0 } as const;
const HIT_SLOP = { top: 10, right: 10, bottom: 10, left: 10 };

/** A button that reports nothing: for what is reported by itself, or by nobody. */
export function Button({
  onPress,
  children,
  variant = 'PRIMARY',
  isDisabled = false,
  appearDisabled = false,
  isSmall = false,
  isFullLength = false,
  isFloating = false,
  haveShadow = false,
  icon,
  borderRadius = 'full',
  hitSlop = HIT_SLOP,
  hasDebounce = false,
  debounceTime = DEBOUNCE_TIME,
  countsEach,
  numberOfLines,
  testID,
  accessibilityLabel,
  buttonClasses = '',
  textClasses = '',
  buttonStyles,
  textStyles,
  ref,
}: ButtonProps) {
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  const press = useDebouncedPress(onPress, hasDebounce ? debounceTime : 0);
  const looksDisabled = isDisabled || appearDisabled;
  const look = looksDisabled ? 'DISABLED' : variant;

  const boxStyle = (isPressed: boolean) => ({
    borderRadius: RADII[borderRadius] ?? RADII.sm,
    opacity: looksDisabled ? 0.6 : 1,
    ...styleOf(
      // Every look is as high as the ones with an outline.
      `flex-row items-center justify-center border border-transparent ${isSmall ? 'px-4 py-2' : 'px-5 py-3'} ` +
        `${isFullLength ? 'w-full' : ''} ${variantsToStylesButtonMap[look](isPressed)} ${buttonClasses}`,
      [
        isFullLength && FULL_LENGTH,
        haveShadow && SHADOWS.raised,
        isFloating && FLOATING,
        buttonStyles,
      ],
    ),
  });

  const textStyle = useTextStyle();
  const labelStyle = (isPressed: boolean) =>
    textStyle(
      FACES.bold,
      `${variantsToStylesTextMap[look](isPressed)} font-extrabold ` +
        `${hasActiveZoomText ? 'text-sm' : 'text-base'} text-center flex-shrink ${textClasses}`,
      [!IS_IOS && { lineHeight: 22 }, isSmall && { fontSize: 13, lineHeight: 17 }, textStyles],
    );

  return (
    <Pressable
      ref={ref}
      role="button"
      aria-label={accessibilityLabel}
      disabled={isDisabled}
      hitSlop={hitSlop}
      onPress={press}
      countsEach={countsEach}
      {...ANSWERS_AT_ONCE}
      testID={testID}
      style={({ pressed }) => boxStyle(pressed)}
    >
      {({ pressed }) => (
        <>
          {icon}
          {hasRenderableChildren(children) && (
            <Text
              testID={`${testID}-text`}
              numberOfLines={numberOfLines}
              maxFontSizeMultiplier={MAX_ZOOM_ALLOWED}
              style={labelStyle(pressed)}
            >
              {children}
            </Text>
          )}
        </>
      )}
    </Pressable>
  );
}

/** As wide as a phone, and in the middle of anything wider. */
const FULL_LENGTH: ViewStyle = { maxWidth: COLUMN_WIDTH, marginHorizontal: 'auto' };

const FLOATING: ViewStyle = { position: 'absolute', bottom: 16, left: 16, right: 16 };

/** Nothing, and a text of blanks, need no label. A zero does. */
const hasRenderableChildren = (children: ReactNode): boolean =>
  Children.toArray(children).some((child) => typeof child !== 'string' || child.trim() !== '');

/** The button that most pages use: its presses are reported under its `testID`. */
export const ButtonWithLogAnalyticsOnPress = WithLogAnalyticsOnPress(Button);
