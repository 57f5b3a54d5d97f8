import type { ReactNode } from 'react';
import { Dimensions } from 'react-native';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { CartQuantityProvider } from '@/components/cart/CartQuantityProvider';
import { DeviceInfoProvider } from '@/components/kit/deviceInfo';
import { ErrorBoundary } from '@/components/kit/notices/ErrorBoundary';
import { ToastHost } from '@/components/kit/toasts/ToastHost';
import { persistor, store } from '@/store/store';

/** What every screen stands in. Nothing below the gate shows until the saved slices are back. */
export function ReduxProvider({ children }: { children: ReactNode }) {
  return (
    <ErrorBoundary>
      <Provider store={store}>
        <CartQuantityProvider>
          <PersistGate persistor={persistor}>
            <SafeAreaProvider initialMetrics={initialWindowMetrics ?? wholeWindow()}>
              <DeviceInfoProvider>
                {children}
                <ToastHost />
              </DeviceInfoProvider>
            </SafeAreaProvider>
          </PersistGate>
        </CartQuantityProvider>
      </Provider>
    </ErrorBoundary>
  );
}

/** A browser tells no metrics in advance, and without any nothing is drawn until it has measured. */
function wholeWindow() {
  const { width, height } = Dimensions.get('window');
  return {
    frame: { x: 0, y: 0, width, height },
    insets: { top: 0, right: 0, bottom: 0, left: 0 },
  };
}
