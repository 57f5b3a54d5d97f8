import { useContext, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { FACES, getColor, MAX_ZOOM_ALLOWED, UnevenGrowthContext } from '../../style';
import { textGrowth } from '../../style/textGrowth';

interface Props {
  text: string;
  isRaised: boolean;
  isFocused: boolean;
  hasValue: boolean;
  multiline: boolean;
  /** Of the typed text, which the lowered label stands in for. */
  textSize: number;
  fieldHeight: number;
  /** The field's own colour. */
  ground: string;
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
  fieldHeight,
  ground,
  endRoom,
}: Props) {
  const hasUnevenGrowth = useContext(UnevenGrowthContext);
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
  // Poppins' own line is so high that the label would hang below the middle of the field.
  const lineHeight = textSize + 2;
  const toTheTop = 2 - (fieldHeight - lineHeight) / 2;
  // Dark enough to be read on the red ground of an error too.
  const color = isFocused ? 'teal-dark' : hasValue ? 'gray-700' : 'gray-600';
  return (
    // On Android a text takes touches whatever it is told: a tap on the next field would then count as
    // one beside the fields, and send the keyboard away. A view lets them through.
    <View aria-hidden pointerEvents="none" style={[styles.field, !multiline && styles.middle]}>
      <Animated.Text
        // A second line would lie on what is typed.
        numberOfLines={isRaised || endRoom > 0 ? 1 : undefined}
        maxFontSizeMultiplier={MAX_ZOOM_ALLOWED}
        style={[
          styles.label,
          { color: getColor(color), marginRight: 9 + endRoom },
          !hasUnevenGrowth && { lineHeight },
          multiline
            ? isRaised
              ? // Lines that are scrolled away disappear behind it, below the field's border.
                { marginTop: 1, paddingTop: 11, backgroundColor: ground, fontSize: SMALL }
              : { marginTop: 12, fontSize: 14 * textGrowth }
            : {
                fontSize: between(textSize, SMALL),
                transform: [{ translateY: between(0, toTheTop) }],
              },
        ]}
      >
        {text}
      </Animated.Text>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { ...StyleSheet.absoluteFill, zIndex: 1 },
  middle: { justifyContent: 'center' },
  label: { marginLeft: 9, fontFamily: FACES.regular, includeFontPadding: false },
});
