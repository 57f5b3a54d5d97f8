import { Dimensions } from 'react-native';

import { device } from '.';
import { createListeners } from './listeners';

/** What layouts assume until the device has answered. */
const ASSUMED_SCALE = 1.2;

let scale = ASSUMED_SCALE;
const changed = createListeners<void>();

async function readScale() {
  const answer = await device.getFontScale().catch(() => undefined);
  if (!answer || answer === scale) return;
  scale = answer;
  changed.tell();
}

let listeners = 0;
let stop: (() => void) | undefined;

/** The settings can change whenever the person is away, so each return asks again. */
function watch(): () => void {
  const stopWatchingApp = device.onAppStateChange((state) => {
    if (state === 'active') void readScale();
  });
  // An Android phone gives the new size only after it has said that the app is active.
  const dimensions = Dimensions.addEventListener('change', () => void readScale());
  void readScale();
  return () => {
    stopWatchingApp();
    dimensions.remove();
  };
}

/** The device's text size, in the form that React's `useSyncExternalStore` takes. */
export const fontScale = {
  get: () => scale,
  subscribe(listener: () => void): () => void {
    const remove = changed.add(listener);
    listeners += 1;
    stop ??= watch();
    return () => {
      remove();
      listeners -= 1;
      if (listeners > 0) return;
      stop?.();
      stop = undefined;
    };
  },
};
