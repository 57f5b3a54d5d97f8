/*
 * Shows a bubble beside whatever it wraps, for as long as the parent sets `isVisible`. Placing it
 * takes two measurements: the anchor's box in the window, then the bubble's own size, for which it
 * is first laid out unseen; placeTooltip turns both into coordinates. Nothing here hides the
 * bubble by itself: a press beside it, the back button, a change of the window's width or the page
 * losing focus only calls `onClose`, and the parent must then clear `isVisible`.
 */
import { NavigationContext } from '@react-navigation/native';
import {
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
  type ComponentRef,
  type ReactNode,
} from 'react';
import { Dimensions, Modal, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import translate from '@/i18n';
import { CoveredContext, Pressable } from '../buttons/Pressable';
import { placeTooltip, type Box, type Placement } from './placeTooltip';
import { getColor, SHADOWS, tailwind } from '../style';
import { BaseText } from '../text/BaseText';
import { TitleText } from '../text/TitleText';
import { useBackPress } from './useBackPress';

interface Props {
  /** What the tooltip explains. */
  children: ReactNode;
  isVisible?: boolean;
  /**
   * The side to try first. placeTooltip takes the opposite one only where this has no room and
   * that has.
   */
  placement?: Placement;
  title?: string;
  description?: ReactNode;
  /** Asked for by a press beside the tooltip, Escape or the back button. */
  onClose?: () => void;
  /**
   * True unless given, so a shadow has to be asked for with `false`.
   */
  disableShadow?: boolean;
  /** Points by which the tooltip is moved down. */
  topAdjustment?: number;
  tooltipContainerClasses?: string;
  tooltipContentClasses?: string;
}

/** A teal bubble beside its anchor. */
export function Tooltip({ children, isVisible = false, ...bubble }: Props) {
  const anchorRef = useRef<ComponentRef<typeof View>>(null);
  const [anchor, setAnchor] = useState<Box>();
  const navigation = useContext(NavigationContext);
  // An inline `onClose` is a new function at each render. As a dependency of the effect below it
  // would make that measure and subscribe again each time.
  const close = useEffectEvent(() => bubble.onClose?.());
  useEffect(() => {
    if (!isVisible) return undefined;
    // The answer comes through a callback: at the first opening there is no bubble until it has
    // come.
    anchorRef.current?.measureInWindow((x, y, width, height) => setAnchor({ x, y, width, height }));
    // A tablet that is turned moves the anchor away from the bubble.
    const { width: widthAtFirst } = Dimensions.get('window');
    // A change of height alone leaves the bubble open; only another width than at the opening
    // closes it.
    const turning = Dimensions.addEventListener('change', () => {
      if (Dimensions.get('window').width !== widthAtFirst) close();
    });
    // The next press can open another page before the bubble is there to catch it.
    const stopWatching = navigation?.addListener('blur', () => close());
    return () => {
      turning.remove();
      stopWatching?.();
    };
  }, [isVisible, navigation]);
  return (
    <>
      <View ref={anchorRef} collapsable={false}>
        {children}
      </View>
      {isVisible && anchor && (
        // It lies above any spinner.
        <CoveredContext value={false}>
          <Bubble {...bubble} anchor={anchor} />
        </CoveredContext>
      )}
    </>
  );
}

/**
 * Mounted only while shown, so each opening measures its size afresh, and useBackPress can be
 * given a constant `true`.
 */
function Bubble({
  anchor,
  placement = 'bottom',
  title = '',
  description = '',
  onClose,
  disableShadow = true,
  topAdjustment = 0,
  tooltipContainerClasses = '',
  tooltipContentClasses = '',
}: Omit<Props, 'children' | 'isVisible'> & { anchor: Box }) {
  const window = useWindowDimensions();
  const [size, setSize] = useState<{ width: number; height: number }>();
  // The sum is done without the bars, and `top` is added back at the end. With `top` 50, an anchor
  // at y 400 and 20 high counts as 350; below it the bubble gets y 380 and stands at 430, 10
  // points under the anchor's edge.
  const { top, bottom } = useSafeAreaInsets();
  // It stands between the phone's own bars.
  const place =
    size &&
    placeTooltip({
      placement,
      anchor: { ...anchor, y: anchor.y - top },
      size,
      window: { width: window.width, height: window.height - top - bottom },
    });
  const close = () => onClose?.();
  useBackPress(true, close);
  return (
    <Modal
      transparent
      aria-label={title || translate('accessibility.moreInformation')}
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={close}
    >
      <Pressable
        role="button"
        aria-label={translate('buttons.close')}
        style={StyleSheet.absoluteFill}
        onPress={close}
      />
      <View
        pointerEvents="box-none"
        onLayout={({ nativeEvent: { layout } }) =>
          setSize({ width: layout.width, height: layout.height })
        }
        style={[
          styles.bubble,
          { maxWidth: window.width - 32 },
          place ? { left: place.x, top: top + place.y + topAdjustment } : styles.unplaced,
        ]}
      >
        <View
          style={[
            tailwind(`bg-teal rounded-md px-3 py-2 ${tooltipContainerClasses}`),
            !disableShadow && SHADOWS.raised,
          ]}
        >
          <View style={tailwind(tooltipContentClasses)}>
            {title !== '' && (
              <TitleText
                testID="tooltip-title"
                text={title}
                classes="text-sm text-white"
                numberOfLines={3}
              />
            )}
            {typeof description === 'string'
              ? description !== '' && (
                  <BaseText text={description} numberOfLines={0} classes="text-white" />
                )
              : description}
          </View>
        </View>
        {place && <View style={[styles.pointer, { left: place.pointerX, top: place.pointerY }]} />}
      </View>
    </Modal>
  );
}

/**
 * The pointer is a square turned on its corner, centred on the bubble's edge and half hidden
 * behind it. Its 12 points must equal POINTER in placeTooltip, which takes off half of that to
 * centre it.
 */
const styles = StyleSheet.create({
  bubble: { position: 'absolute' },
  unplaced: { opacity: 0 },
  pointer: {
    position: 'absolute',
    zIndex: -1,
    width: 12,
    height: 12,
    backgroundColor: getColor('teal'),
    transform: [{ rotate: '45deg' }],
  },
});
