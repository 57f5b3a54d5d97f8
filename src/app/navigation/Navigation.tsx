import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { SheetHost } from '@/components/kit/sheets/SheetHost';
import type { RootParams, TabParams } from '@/navigation/routes';
import { DeliveryDateModalScreen } from '@/screens/account/DeliveryDateModalScreen';
import { EnablePermissionsScreen } from '@/screens/app/EnablePermissionsScreen';
import { UpdateAppScreen } from '@/screens/app/UpdateAppScreen';
import { WebScreen } from '@/screens/app/WebScreen';
import { ForgotPassword } from '@/screens/auth/ForgotPassword';
import { LoginScreen } from '@/screens/auth/LoginScreen';
import { CartScreen } from '@/screens/cart/CartScreen';
import { CalendarOverlayModal } from '@/screens/checkout/CalendarOverlayModal';
import { CheckoutScreen } from '@/screens/checkout/CheckoutScreen';
import { ConfirmationModal } from '@/screens/checkout/ConfirmationModal';
import { EditCheckoutPaymentScreen } from '@/screens/checkout/EditCheckoutPaymentScreen';
import { EditDeliveryScreen } from '@/screens/checkout/EditDeliveryScreen';
import { SkipWeekModal } from '@/screens/deliveries/SkipWeekModal';
import { UnskipModal } from '@/screens/deliveries/UnskipModal';
import { ProductDetailScreen } from '@/screens/product-detail/ProductDetailScreen';
import { RecipeScreen } from '@/screens/product-detail/RecipeScreen';
import { RatingsConfirmationModal } from '@/screens/rewards/RatingsConfirmationModal';
import { UpsellModal } from '@/screens/rewards/UpsellModal';
import { DeliveryConfirmationOverlay } from '@/screens/upsell/DeliveryConfirmationOverlay';
import { DualAccountModal } from '@/screens/upsell/DualAccountModal';
import { UpsellScreen } from '@/screens/upsell/UpsellScreen';
import { AccountStack } from './AccountStack';
import { HomeStack } from './HomeStack';
import { MyMenuStack } from './MyMenuStack';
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
  screenLayout: ({ children }) => <SheetHost>{children}</SheetHost>,
  screens: {
    MainTabs,
    Login: LoginScreen,
    Upsell: UpsellScreen,
    ForgotPassword,
    CalendarOverlayModal: { screen: CalendarOverlayModal, options: transparentModal },
    Cart: CartScreen,
    Checkout: CheckoutScreen,
    ProductDetail: ProductDetailScreen,
    Recipe: RecipeScreen,
    UpdateApp: UpdateAppScreen,
    DeliveryConfirmation: { screen: DeliveryConfirmationOverlay, options: transparentModal },
    DeliveryDateModal: { screen: DeliveryDateModalScreen, options: transparentModal },
    RatingsConfirmationModal: { screen: RatingsConfirmationModal, options: transparentModal },
    ConfirmationModal: { screen: ConfirmationModal, options: transparentModal },
    UpsellModal: { screen: UpsellModal, options: transparentModal },
    UnskipModal: { screen: UnskipModal, options: transparentModal },
    SkipWeekModal: { screen: SkipWeekModal, options: transparentModal },
    DualAccountModal: { screen: DualAccountModal, options: transparentModal },
    EditDelivery: EditDeliveryScreen,
    EditCheckoutPayment: EditCheckoutPaymentScreen,
    EnablePermissions: EnablePermissionsScreen,
    WebView: WebScreen,
  },
});

/** Every route of the app. Without linking: route parameters must never reach an address. */
export const Navigation = createStaticNavigation(RootStack);
