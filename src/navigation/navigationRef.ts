import { createNavigationContainerRef } from '@react-navigation/native';
import type { HomeScreenProps, ProductDetailParams, RootParams } from './routes';

/** The way to navigate from outside a screen. It is ready once the navigation tree shows. */
export const navigationRef = createNavigationContainerRef<RootParams>();

/** Goes back to the Home tab. Does nothing while there is no navigation tree, as at a start. */
export const goToMain = (params: { homeScreenProps?: HomeScreenProps } = {}): void => {
  if (!navigationRef.isReady()) return;
  navigationRef.navigate(
    'MainTabs',
    { screen: 'HomeTab', params: { screen: 'Home', params } },
    // The tabs are always open: without this a second set would be laid over them.
    { pop: true },
  );
};

export const goToProductDetailScreen = (params: ProductDetailParams): void => {
  if (navigationRef.isReady()) navigationRef.navigate('ProductDetail', params);
};
