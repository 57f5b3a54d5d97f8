import { createNativeStackNavigator } from '@react-navigation/native-stack';
import translate from '@/i18n';
import type { AccountStackParams } from '@/navigation/routes';
import { later } from './later';
import { pageLayout } from './pageLayout';
import { transparentModal } from './transparentModal';

export const AccountStack = createNativeStackNavigator<AccountStackParams>({
  screenOptions: { headerShown: false },
  screenLayout: pageLayout,
  screens: {
    UserAccount: later('ProfileScreen', { title: translate('bottomTab.accountTabTitle') }),
    UserPayment: later('UserPaymentScreen'),
    UserProfile: later('UserProfileScreen'),
    Wallet: later('WalletScreen'),
    PastDeliveries: later('PastDeliveriesScreen'),
    UserSubscriptions: later('UserSubscriptionsScreen'),
    Settings: later('SettingsScreen'),
    GiftCard: later('GiftCardScreen'),
    ChangeDeliveryAddress: later('ChangeDeliveryAddress', {
      title: translate('pageNames.deliveryAddress'),
    }),
    Delivery: later('DeliveryScreen', { title: translate('bottomTab.deliveryTabTitle') }),
    EditFlexSubscription: later('EditFlexSubscriptionScreen', {
      title: translate('skipWeek.changePlan'),
    }),
    PrivacySettings: later('PrivacySettingsScreen', {
      title: translate('privacySettingsScreen.cards.privacy.title'),
    }),
    CancelSubscriptionBenefits: later('CancelSubscriptionBenefitsScreen', {
      title: translate('pageNames.benefits'),
    }),
    CancelSubscriptionReasons: later('CancelSubscriptionReasonsScreen', {
      title: translate('pageNames.cancellation'),
    }),
    DeleteAccountConfirmationModal: later('DeleteAccountConfirmationModal', transparentModal),
    CancellationConfirmationModal: later('CancellationConfirmationModal', transparentModal),
    Reactivation: later('ReactivationScreen', { title: translate('pageNames.reactivation') }),
    ReactivationPlanSelection: later('ReactivationPlanSelectionScreen', {
      title: translate('pageNames.reactivationPlan'),
    }),
    ReactivationUpdatePayment: later('ReactivationUpdatePayment', {
      title: translate('pageNames.reactivationPayment'),
    }),
    ReactivationUpdateAddress: later('ReactivationUpdateAddress', {
      title: translate('pageNames.reactivationAddress'),
    }),
    ReactivationSuccess: later('ReactivationSuccess', {
      title: translate('pageNames.reactivated'),
    }),
    DeleteAccountModal: later('DeleteAccountModal', transparentModal),
    RescheduleModal: later('RescheduleOverlay', transparentModal),
    Support: later('SupportScreen'),
  },
});
