import Check from 'lucide-react-native/icons/check';
import { useEffect, useEffectEvent, useRef, useState, type ComponentRef } from 'react';
import { Animated, Modal, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import translate from '@/i18n';
import { CoveredContext, Pressable } from '../buttons/Pressable';
import { BaseText } from '../text/BaseText';
import { ANSWERS_AT_ONCE, pressedBySpace } from '../buttons/pressProps';
import { GestureRoot, ScrollView } from '../lists/scrolling';
import { getColor, tailwind } from '../style';
import { useBackPress } from '../overlays/useBackPress';
import { useClosedWithPage } from '../overlays/useClosedWithPage';

interface Props {
  isVisible?: boolean;
  values?: readonly string[];
  /** What is being chosen, for screen readers. */
  title?: string;
  /** The row that carries the mark. */
  selectedValue?: string;
  /** Classes of every row. */
  itemClasses?: string;
  onValueSelected: (value: string) => void;
  /** Also for the back button and Escape. */
  onBackdropPress?: () => void;
  /** The list is gone. */
  onBlur: () => void;
}

const NO_VALUES: readonly string[] = [];

/** A list of answers that rises from the bottom of the screen. */
export function Picker({ isVisible = false, ...list }: Props) {
  // Drawn only while it is open, so that going away always means that it was closed.
  return isVisible ? (
    // It lies above any spinner.
    <CoveredContext value={false}>
      <OpenPicker {...list} />
    </CoveredContext>
  ) : null;
}

function OpenPicker({
  values = NO_VALUES,
  title,
  selectedValue = '',
  itemClasses = '',
  onValueSelected,
  onBackdropPress,
  onBlur,
}: Omit<Props, 'isVisible'>) {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const panelHeight = height * 0.4;
  const rise = useRise(panelHeight);
  const reportClosed = useEffectEvent(onBlur);
  useEffect(() => () => reportClosed(), []);
  const close = () => onBackdropPress?.();
  useBackPress(true, close);
  useClosedWithPage(true, close);
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  /** In the upper half of the list, where it is seen. */
  const showMark = (y: number) =>
    list.current?.scrollTo({ y: Math.max(0, y - panelHeight / 3), animated: false });

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      testID="picker"
      aria-label={title}
      onRequestClose={close}
    >
      {/* A modal is a window of its own on Android, where the list could not be scrolled without. */}
      <GestureRoot style={styles.window}>
        <Pressable
          role="button"
          aria-label={translate('buttons.close')}
          onPress={close}
          style={styles.backdrop}
        />
        <Animated.View
          role="radiogroup"
          aria-label={title}
          style={[styles.panel, { height: panelHeight, transform: [{ translateY: rise }] }]}
        >
          <ScrollView
            ref={list}
            showsVerticalScrollIndicator={false}
            // The last answer scrolls clear of the phone's own bar.
            contentContainerStyle={{ paddingBottom: 16 + bottom }}
          >
            {values.map((value, index) => (
              <Choice
                key={index}
                text={value}
                isSelected={value === selectedValue}
                classes={itemClasses}
                onPress={() => onValueSelected(value)}
                onMarked={showMark}
              />
            ))}
          </ScrollView>
        </Animated.View>
      </GestureRoot>
    </Modal>
  );
}

interface ChoiceProps {
  text: string;
  isSelected: boolean;
  classes: string;
  onPress: () => void;
  /** Tells how far down the list the row with the mark stands. */
  onMarked: (y: number) => void;
}

function Choice({ text, isSelected, classes, onPress, onMarked }: ChoiceProps) {
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      onPress={onPress}
      onLayout={isSelected ? ({ nativeEvent }) => onMarked(nativeEvent.layout.y) : undefined}
      {...pressedBySpace(onPress)}
      {...ANSWERS_AT_ONCE}
      style={({ pressed }) =>
        tailwind(
          `flex-row items-center min-h-12 px-4 py-3 border-b-1 border-grey ` +
            `${pressed ? 'bg-teal-lightest' : ''} ${classes}`,
        )
      }
    >
      {isSelected && (
        <View style={tailwind('mr-2')}>
          <Check size={18} strokeWidth={3} color={getColor('teal')} />
        </View>
      )}
      <BaseText text={text} classes={`text-sm flex-shrink ${isSelected ? 'font-bold' : ''}`} />
    </Pressable>
  );
}

/** From below the edge to its place. */
function useRise(distance: number) {
  const [rise] = useState(() => new Animated.Value(distance));
  useEffect(() => {
    Animated.timing(rise, {
      toValue: 0,
      duration: 220,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [rise]);
  return rise;
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  panel: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    overflow: 'hidden',
    backgroundColor: getColor('white'),
    borderTopLeftRadius: 18,
    borderTopRightRadius: 18,
  },
});
