import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { FACES, getColor, MAX_ZOOM_ALLOWED } from '../../style';
import { textGrowth } from '../../style/textGrowth';

interface Props {
  text: string;
  isRaised: boolean;
  isFocused: boolean;
  hasValue: boolean;
  multiline: boolean;
  /** Of the typed text, which the lowered label stands in for. */
  textSize: number;
  /** Points at the field's end that are taken. */
  endRoom: number;
}

const SMALL = 12 * textGrowth;

/** Lies in an empty field and makes room for what is typed. */
export function FloatingLabel({
  text,
  isRaised,
  isFocused,
  hasValue,
  multiline,
  textSize,
  endRoom,
}: Props) {
  const [height] = useState(() => new Animated.Value(isRaised ? 1 : 0));
  useEffect(() => {
    Animated.timing(height, {
      toValue: isRaised ? 1 : 0,
      duration: 200,
      useNativeDriver: false,
    }).start();
  }, [height, isRaised]);

  const between = (lowered: number, raised: number) =>
    height.interpolate({ inputRange: [0, 1], outputRange: [lowered, raised] });
  // Dark enough to be read on the red ground of an error too.
  const color = isFocused ? 'teal-dark' : hasValue ? 'gray-700' : 'gray-600';
  return (
    <Animated.Text
      // The field itself is called by this text.
      aria-hidden
      // A second line would lie on what is typed.
      numberOfLines={isRaised || endRoom > 0 ? 1 : undefined}
      maxFontSizeMultiplier={MAX_ZOOM_ALLOWED}
      style={[
        styles.label,
        // Poppins' own line is so high that the label would hang below the middle of the field.
        { color: getColor(color), lineHeight: textSize + 2, marginRight: endRoom },
        multiline
          ? { top: 12, fontSize: isRaised ? SMALL : 14 * textGrowth }
          : { top: between(17, 2), fontSize: between(textSize, SMALL) },
      ]}
    >
      {text}
    </Animated.Text>
  );
}

const styles = StyleSheet.create({
  label: {
    position: 'absolute',
    left: 9,
    right: 9,
    zIndex: 1,
    pointerEvents: 'none',
    fontFamily: FACES.regular,
  },
});
