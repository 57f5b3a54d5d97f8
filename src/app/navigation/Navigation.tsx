/*
 * Assembles the app's navigation from two levels: four tabs, each with its own stack, and a root
 * stack that holds the tabs as its first route. Pages of the root stack lie over the tabs and
 * their bar, while pages within a tab leave the bar in sight. rootLayout wraps the tabs as a whole
 * as well as each page above them, so both get a host for sheets and a PressCatcher; pageLayout
 * does less for the pages inside a tab.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import translate from '@/i18n';
import { allowFunctionsInRoutes } from '@/navigation/allowFunctionsInRoutes';
import type { RootParams, TabParams } from '@/navigation/routes';
import { AccountStack } from './AccountStack';
import { HomeStack } from './HomeStack';
import { lazyScreen } from './lazyScreen';
import { MyMenuStack } from './MyMenuStack';
import { rootLayout } from './pageLayout';
import { RewardsStack } from './RewardsStack';
import { TabBar } from './TabBar';
import { transparentModal } from './transparentModal';

// Runs once, as the module loads, before the tabs and the root stack below are made. A release
// build skips it.
if (__DEV__) allowFunctionsInRoutes();

/**
 * With 'history', going back from the first page of a tab leads to the tab visited before it, and
 * not straight to the first tab.
 */
const MainTabs = createBottomTabNavigator<TabParams>({
  backBehavior: 'history',
  screenOptions: { headerShown: false },
  tabBar: (props) => <TabBar {...props} />,
  screens: {
    HomeTab: HomeStack,
    MyMenuTab: MyMenuStack,
    RewardsTab: RewardsStack,
    AccountTab: AccountStack,
  },
});

/**
 * MainTabs has to stay first: the app starts on it, and the other routes are then opened over it.
 * The dialogs take transparentModal so that the page beneath still shows; DualAccountModal spreads
 * it to add a title of its own.
 */
const RootStack = createNativeStackNavigator<RootParams>({
  screenOptions: { headerShown: false },
  screenLayout: rootLayout,
  screens: {
    MainTabs,
    Login: lazyScreen('LoginScreen', { title: translate('onboarding.login') }),
    Upsell: lazyScreen('UpsellScreen', { title: translate('onboarding.signUp') }),
    ForgotPassword: lazyScreen('ForgotPassword', { title: translate('buttons.forgotPassword') }),
    CalendarOverlayModal: lazyScreen('CalendarOverlayModal', transparentModal),
    Cart: lazyScreen('CartScreen'),
    Checkout: lazyScreen('CheckoutScreen', { title: translate('checkoutScreen.title') }),
    ProductDetail: lazyScreen('ProductDetailScreen'),
    Recipe: lazyScreen('RecipeScreen'),
    UpdateApp: lazyScreen('UpdateAppScreen', { title: translate('updateAppScreen.title') }),
    DeliveryConfirmation: lazyScreen('DeliveryConfirmationOverlay', transparentModal),
    DeliveryDateModal: lazyScreen('DeliveryDateModalScreen', transparentModal),
    RatingsConfirmationModal: lazyScreen('RatingsConfirmationModal', transparentModal),
    ConfirmationModal: lazyScreen('ConfirmationModal', transparentModal),
    UpsellModal: lazyScreen('UpsellModal', transparentModal),
    UnskipModal: lazyScreen('UnskipModal', transparentModal),
    SkipWeekModal: lazyScreen('SkipWeekModal', transparentModal),
    DualAccountModal: lazyScreen('DualAccountModal', {
      ...transparentModal,
      title: translate('signupScreen.dualAccount.accountAlreadyExistsHeading'),
    }),
    EditDelivery: lazyScreen('EditDeliveryScreen', {
      title: translate('checkoutScreen.cards.title_1'),
    }),
    EditCheckoutPayment: lazyScreen('EditCheckoutPaymentScreen', {
      title: translate('checkoutScreen.forms.editPayment'),
    }),
    UserPayment: lazyScreen('UserPaymentScreen'),
    EnablePermissions: lazyScreen('EnablePermissionsScreen', {
      title: translate('pageNames.notifications'),
    }),
    WebView: lazyScreen('WebScreen'),
  },
});

/** Every route of the app. Without linking: route parameters must never reach an address. */
export const Navigation = createStaticNavigation(RootStack);
