/**
 * Tags of screens for analytics and for choices made on them. They are no route names, even where
 * they look alike: navigation and the current screen use the names of `routes.ts`.
 */
export const SCREENS = {
  cart: 'Cart',
  delivery: 'Delivery',
  home: 'Home',
  login: 'Login',
  signup: 'SignUp',
  search: 'Search',
  overlayContainer: 'Overlay Container',
  appRating: 'App Rating',
  checkout: 'CheckoutScreen',
  productDetailScreen: 'ProductDetailScreen',
  l2CategoryScreen: 'L2CategoryScreen',
  l2SelectionScreen: 'L2SelectionScreen',
  walletScreen: 'WalletScreen',
} as const;

/** Tags of the parts of a screen that products are shown in. @public */
export const COMPONENTS = { arrivingDelivery: 'Arriving' } as const;
