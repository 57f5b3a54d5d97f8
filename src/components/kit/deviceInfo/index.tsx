import { createContext, useMemo, useSyncExternalStore, type ReactNode } from 'react';

import { fontScale } from '@/services/device/fontScale';
import { MAX_ZOOM_ALLOWED } from '../style';

export interface DeviceInfoValue {
  /** The device's text size: 1 is the normal one. */
  fontScale: number;
  /** The person reads larger texts than ours grow: layouts stack what stood side by side. */
  hasActiveZoomText: boolean;
}

const valueFor = (scale: number): DeviceInfoValue => ({
  fontScale: scale,
  hasActiveZoomText: scale > MAX_ZOOM_ALLOWED,
});

export const DeviceInfoContext = createContext<DeviceInfoValue>(valueFor(MAX_ZOOM_ALLOWED));

/** Tells everything below it how large the device's texts are, and again when that changes. */
export function DeviceInfoProvider({ children }: { children: ReactNode }) {
  const scale = useSyncExternalStore(fontScale.subscribe, fontScale.get);
  const value = useMemo(() => valueFor(scale), [scale]);
  return <DeviceInfoContext value={value}>{children}</DeviceInfoContext>;
}
