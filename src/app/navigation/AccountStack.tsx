/*
 * Builds the stack of pages behind the Account tab, with its dialogs as routes of the same stack.
 * UserAccount comes first, so the stack starts there and the others open over it. lazyScreen gives
 * each route its component and options, pageLayout wraps what is drawn, and returnToOpener listens
 * to the stack so that a page opened from another tab leads back there when it closes. Titles are
 * translated once, as the module loads; with headers hidden, pageLayout puts them in unseen text
 * for screen readers in the browser.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import translate from '@/i18n';
import type { ACCOUNT_DIALOGS } from '@/navigation/accountDialogs';
import { returnToOpener } from '@/navigation/openers';
import type { AccountStackParams } from '@/navigation/routes';
import { lazyScreen } from './lazyScreen';
import { pageLayout } from './pageLayout';
import { transparentModal } from './transparentModal';

/**
 * The type check holds these keys against ACCOUNT_DIALOGS: a name missing here, or one too many,
 * is an error. TabBar relies on that list to shade the bar and to take the tabs out of the
 * keyboard's order. The route RescheduleModal draws the screen exported as RescheduleOverlay.
 */
const DIALOGS = {
  DeleteAccountConfirmationModal: lazyScreen('DeleteAccountConfirmationModal', transparentModal),
  CancellationConfirmationModal: lazyScreen('CancellationConfirmationModal', transparentModal),
  DeleteAccountModal: lazyScreen('DeleteAccountModal', transparentModal),
  RescheduleModal: lazyScreen('RescheduleOverlay', transparentModal),
} satisfies Record<(typeof ACCOUNT_DIALOGS)[number], object>;

/**
 * UserPayment is a route of the root stack too. An action goes first to the navigator of the page
 * that sends it, so from inside this tab the name opens the page here, above the tab bar.
 */
export const AccountStack = createNativeStackNavigator<AccountStackParams>({
  screenOptions: { headerShown: false },
  screenLayout: pageLayout,
  screenListeners: returnToOpener,
  screens: {
    UserAccount: lazyScreen('ProfileScreen', { title: translate('bottomTab.accountTabTitle') }),
    UserPayment: lazyScreen('UserPaymentScreen'),
    UserProfile: lazyScreen('UserProfileScreen'),
    Wallet: lazyScreen('WalletScreen'),
    PastDeliveries: lazyScreen('PastDeliveriesScreen'),
    UserSubscriptions: lazyScreen('UserSubscriptionsScreen'),
    Settings: lazyScreen('SettingsScreen'),
    GiftCard: lazyScreen('GiftCardScreen'),
    ChangeDeliveryAddress: lazyScreen('ChangeDeliveryAddress', {
      title: translate('pageNames.deliveryAddress'),
    }),
    Delivery: lazyScreen('DeliveryScreen', { title: translate('bottomTab.deliveryTabTitle') }),
    EditFlexSubscription: lazyScreen('EditFlexSubscriptionScreen', {
      title: translate('skipWeek.changePlan'),
    }),
    PrivacySettings: lazyScreen('PrivacySettingsScreen', {
      title: translate('privacySettingsScreen.cards.privacy.title'),
    }),
    CancelSubscriptionBenefits: lazyScreen('CancelSubscriptionBenefitsScreen', {
      title: translate('pageNames.benefits'),
    }),
    CancelSubscriptionReasons: lazyScreen('CancelSubscriptionReasonsScreen', {
      title: translate('pageNames.cancellation'),
    }),
    Reactivation: lazyScreen('ReactivationScreen', { title: translate('pageNames.reactivation') }),
    ReactivationPlanSelection: lazyScreen('ReactivationPlanSelectionScreen', {
      title: translate('pageNames.reactivationPlan'),
    }),
    ReactivationUpdatePayment: lazyScreen('ReactivationUpdatePayment', {
      title: translate('pageNames.reactivationPayment'),
    }),
    ReactivationUpdateAddress: lazyScreen('ReactivationUpdateAddress', {
      title: translate('pageNames.reactivationAddress'),
    }),
    ReactivationSuccess: lazyScreen('ReactivationSuccess', {
      title: translate('pageNames.reactivated'),
    }),
    // A swipe would end the conversation. Above a dialog, an iPhone opens this page as a sheet.
    Support: lazyScreen('SupportScreen', { gestureEnabled: false }),
    ...DIALOGS,
  },
});
