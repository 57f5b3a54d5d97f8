import {
  createContext,
  useLayoutEffect,
  useMemo,
  useSyncExternalStore,
  type ReactNode,
} from 'react';
import { Dimensions, Platform, useWindowDimensions } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';

import { fontScale } from '@/services/device/fontScale';
import { MAX_ZOOM_ALLOWED } from '../style';

export interface DeviceInfoValue {
  /** The device's text size: 1 is the normal one. */
  fontScale: number;
  /** The person reads larger texts than ours grow: layouts stack what stood side by side. */
  hasActiveZoomText: boolean;
  /** As on the smallest phones: a picture beside words has to give way. */
  isNarrow: boolean;
  /** There a picture above words has to. */
  isShort: boolean;
  /** As on a tablet: what a phone stacks has room side by side. */
  isWide: boolean;
}

/** The window at the start. Layouts go by what the context tells, or by `useWindowDimensions`. */
export const { width: DEVICE_WIDTH, height: DEVIDE_HEIGHT } = Dimensions.get('window');

const textOf = (scale: number) => ({
  fontScale: scale,
  hasActiveZoomText: scale > MAX_ZOOM_ALLOWED,
});

const roomOf = ({ width, height }: { width: number; height: number }) => ({
  isNarrow: width < 360,
  isShort: height < 640,
  isWide: width >= 768,
});

export const DeviceInfoContext = createContext<DeviceInfoValue>({
  ...textOf(MAX_ZOOM_ALLOWED),
  ...roomOf({ width: DEVICE_WIDTH, height: DEVIDE_HEIGHT }),
});

/**
 * Tells everything below it how large the device's texts are and how much room the app has, and again
 * when that changes: tablets share their screen between apps, and some phones fold.
 */
export function DeviceInfoProvider({ children }: { children: ReactNode }) {
  const scale = useSyncExternalStore(fontScale.subscribe, fontScale.get);
  const { width, height } = useWindowDimensions();
  useWindowCorrection(width, height);
  // The window reaches beneath the phone's own bars.
  const { top, bottom } = useSafeAreaInsets();
  const { isNarrow, isShort, isWide } = roomOf({ width, height: height - top - bottom });
  const value = useMemo(
    () => ({ ...textOf(scale), isNarrow, isShort, isWide }),
    [scale, isNarrow, isShort, isWide],
  );
  return <DeviceInfoContext value={value}>{children}</DeviceInfoContext>;
}

/**
 * On iOS, React Native starts before the window is there, and never hears that it was resized or turned.
 * What is drawn in it does.
 */
function useWindowCorrection(width: number, height: number) {
  const frame = useSafeAreaFrame();
  const isFormer = Platform.OS === 'ios' && (frame.width !== width || frame.height !== height);
  useLayoutEffect(() => {
    if (!isFormer) return;
    const window = { ...Dimensions.get('window'), width: frame.width, height: frame.height };
    Dimensions.set({ window, screen: Dimensions.get('screen') });
  }, [isFormer, frame.width, frame.height]);
}
