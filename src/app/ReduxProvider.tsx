import type { ReactNode } from 'react';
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
          <DeviceInfoProvider>
            <PersistGate persistor={persistor}>
              <SafeAreaProvider initialMetrics={initialWindowMetrics}>
                {children}
                <ToastHost />
              </SafeAreaProvider>
            </PersistGate>
          </DeviceInfoProvider>
        </CartQuantityProvider>
      </Provider>
    </ErrorBoundary>
  );
}
