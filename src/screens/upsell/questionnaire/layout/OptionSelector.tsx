/*
 * Draws one pressable tile with an optional icon, a text, a tick for checkboxes and a star on its
 * upper edge. The outer View carries the margin and the star, while the Tile inside it carries the
 * role, the press and the colours. Selection is held by the caller: a press just calls onPress,
 * and the tile changes when isSelected comes back changed.
 */
import { Image } from 'expo-image';
import Check from 'lucide-react-native/icons/check';
import Star from 'lucide-react-native/icons/star';
import {
  View,
  type PressableProps,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { Pressable } from '@/components/kit/buttons/Pressable';
import { ANSWERS_AT_ONCE, pressedBySpace } from '@/components/kit/buttons/pressProps';
import { WithLogAnalyticsOnPress } from '@/components/kit/buttons/WithLogAnalyticsOnPress';
import { getColor, styleOf, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import type { Asset, Maybe } from '@/services/content';
import { withScheme } from '@/services/images';

export interface OptionSelectorProps {
  text: string;
  icon?: Maybe<Asset>;
  /** The name for analytics. Without it, presses are not reported. */
  code?: string;
  /** A checkbox, a radio button, or not an answer at all. */
  role?: 'checkbox' | 'radio' | 'button';
  onPress?: () => void;
  /**
   * Changes the colours for every role, but is announced as checked just for a checkbox or a radio
   * button.
   */
  isSelected?: boolean;
  showFavoriteIcon?: boolean;
  /** What a screen reader says of the star. */
  favoriteLabel?: string;
  iconPosition?: 'top' | 'left';
  /** If any tile of the list has a star, all of them leave room for it. */
  listContainsIcon?: boolean;
  /**
   * Added after the tile's own classes, on the pressable part; styles follow in the same place.
   */
  classes?: string;
  styles?: StyleProp<ViewStyle>;
  /**
   * Goes to the outer View, which also holds the star, so widths and alignment within a parent
   * belong here.
   */
  containerStyles?: StyleProp<ViewStyle>;
  textClasses?: string;
  textStyles?: StyleProp<TextStyle>;
}

/** The tile of one answer. */
export function OptionSelector({
  text,
  icon,
  code,
  role = 'button',
  onPress,
  isSelected = false,
  showFavoriteIcon = false,
  favoriteLabel,
  iconPosition = 'top',
  listContainsIcon = false,
  classes = '',
  styles,
  containerStyles,
  textClasses = '',
  textStyles,
}: OptionSelectorProps) {
  const isStacked = iconPosition === 'top';
  // Both looks set colours alone. The border width is part of the shared classes, so a tile keeps
  // its size when it is selected.
  const look = isSelected ? 'border-teal bg-teal-lightest' : 'border-gray-200 bg-white';
  // Keeps the icons of a row aligned, however many lines each text takes.
  const direction = isStacked
    ? `px-1 py-2.5 ${icon?.url ? 'justify-start' : ''}`
    : 'flex-row px-4 py-3';
  // The star is laid over the outer View rather than put inside the Tile, so that it can stick out
  // above the border. Its label is therefore joined to the text of the Tile, as in "4, Most
  // popular".
  return (
    <View style={styleOf(listContainsIcon ? 'mt-2.5' : '', containerStyles)}>
      <Tile
        role={role}
        aria-checked={role === 'button' ? undefined : isSelected}
        aria-label={showFavoriteIcon && favoriteLabel ? `${text}, ${favoriteLabel}` : undefined}
        testID={code}
        onPress={onPress}
        style={({ pressed }) =>
          styleOf(
            `flex-grow items-center justify-center gap-2 min-h-15 border-2 rounded-lg ` +
              `${direction} ${look} ${classes} ${pressed ? 'opacity-70' : ''}`,
            styles,
          )
        }
      >
        {!!icon?.url && (
          <Image
            source={withScheme(icon.url)}
            accessibilityLabel=""
            aria-hidden
            contentFit="contain"
            style={ICON}
          />
        )}
        <BaseText
          text={text}
          classes={`text-sm font-medium text-grey-darkest text-center flex-shrink ${textClasses}`}
          styles={textStyles}
        />
        {role === 'checkbox' && <Tick isOn={isSelected} isInCorner={isStacked} />}
      </Tile>
      {showFavoriteIcon && <FavoriteBadge />}
    </View>
  );
}

/**
 * The space key is given the same onPress that the wrapper hands in, so both ways of answering run
 * one handler.
 */
const Tile = WithLogAnalyticsOnPress(function PlainTile(
  props: Omit<PressableProps, 'onPress'> & { onPress: () => void },
) {
  // For a plain button this is false, and spreading false adds no props.
  const keys = props.role !== 'button' && pressedBySpace(props.onPress);
  return <Pressable {...props} {...keys} {...ANSWERS_AT_ONCE} />;
});

/** The empty ring shows that more than one answer is possible. */
function Tick({ isOn, isInCorner }: { isOn: boolean; isInCorner: boolean }) {
  return (
    <View
      style={tailwind(
        `w-5 h-5 rounded-full items-center justify-center ` +
          `${isOn ? 'bg-teal' : 'border border-gray-400'} ${isInCorner ? 'absolute top-2 right-2' : ''}`,
      )}
    >
      {isOn && <Check size={13} strokeWidth={3.5} color={getColor('white')} aria-hidden />}
    </View>
  );
}

const FavoriteBadge = () => (
  <View aria-hidden testID="option-selector__favorite" pointerEvents="none" style={BADGE}>
    <Star size={15} color={getColor('white')} fill={getColor('white')} />
  </View>
);

/**
 * Also the size of the badge: its top of -15 is half of the 30 points, which centres the star on
 * the tile's upper edge. Change the two together.
 */
const ICON = { width: 30, height: 30 };
const BADGE = styleOf(
  'absolute self-center items-center justify-center rounded-full bg-red border-2 border-white',
  { ...ICON, top: -15 },
);
