import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { SheetHost } from '@/components/kit/sheets/SheetHost';
import translate from '@/i18n';
import type { RootParams, TabParams } from '@/navigation/routes';
import { AccountStack } from './AccountStack';
import { HomeStack } from './HomeStack';
import { later } from './later';
import { MyMenuStack } from './MyMenuStack';
import { pageLayout } from './pageLayout';
import { RewardsStack } from './RewardsStack';
import { TabBar } from './TabBar';
import { transparentModal } from './transparentModal';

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

const RootStack = createNativeStackNavigator<RootParams>({
  screenOptions: { headerShown: false },
  // Sheets cover the whole screen, tab bar included, wherever in it they are written.
  screenLayout: (page) => <SheetHost>{pageLayout(page)}</SheetHost>,
  screens: {
    MainTabs,
    Login: later('LoginScreen', { title: translate('onboarding.login') }),
    Upsell: later('UpsellScreen', { title: translate('onboarding.signUp') }),
    ForgotPassword: later('ForgotPassword', { title: translate('buttons.forgotPassword') }),
    CalendarOverlayModal: later('CalendarOverlayModal', transparentModal),
    Cart: later('CartScreen'),
    Checkout: later('CheckoutScreen', { title: translate('checkoutScreen.title') }),
    ProductDetail: later('ProductDetailScreen'),
    Recipe: later('RecipeScreen'),
    UpdateApp: later('UpdateAppScreen', { title: translate('updateAppScreen.title') }),
    DeliveryConfirmation: later('DeliveryConfirmationOverlay', transparentModal),
    DeliveryDateModal: later('DeliveryDateModalScreen', transparentModal),
    RatingsConfirmationModal: later('RatingsConfirmationModal', transparentModal),
    ConfirmationModal: later('ConfirmationModal', transparentModal),
    UpsellModal: later('UpsellModal', transparentModal),
    UnskipModal: later('UnskipModal', transparentModal),
    SkipWeekModal: later('SkipWeekModal', transparentModal),
    DualAccountModal: later('DualAccountModal', {
      ...transparentModal,
      title: translate('signupScreen.dualAccount.accountAlreadyExistsHeading'),
    }),
    EditDelivery: later('EditDeliveryScreen', { title: translate('checkoutScreen.cards.title_1') }),
    EditCheckoutPayment: later('EditCheckoutPaymentScreen', {
      title: translate('checkoutScreen.forms.editPayment'),
    }),
    UserPayment: later('UserPaymentScreen'),
    EnablePermissions: later('EnablePermissionsScreen', {
      title: translate('pageNames.notifications'),
    }),
    WebView: later('WebScreen'),
  },
});

/** Every route of the app. Without linking: route parameters must never reach an address. */
export const Navigation = createStaticNavigation(RootStack);
