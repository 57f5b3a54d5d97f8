import { createNativeStackNavigator } from '@react-navigation/native-stack';
import translate from '@/i18n';
import type { AccountStackParams } from '@/navigation/routes';
import { later } from './later';
import { transparentModal } from './transparentModal';

export const AccountStack = createNativeStackNavigator<AccountStackParams>({
  screenOptions: { headerShown: false, title: translate('bottomTab.accountTabTitle') },
  screens: {
    UserAccount: later('ProfileScreen'),
    UserPayment: later('UserPaymentScreen'),
    UserProfile: later('UserProfileScreen'),
    Wallet: later('WalletScreen'),
    PastDeliveries: later('PastDeliveriesScreen'),
    UserSubscriptions: later('UserSubscriptionsScreen'),
    Settings: later('SettingsScreen'),
    GiftCard: later('GiftCardScreen'),
    ChangeDeliveryAddress: later('ChangeDeliveryAddress'),
    Delivery: later('DeliveryScreen'),
    EditFlexSubscription: later('EditFlexSubscriptionScreen'),
    PrivacySettings: later('PrivacySettingsScreen'),
    CancelSubscriptionBenefits: later('CancelSubscriptionBenefitsScreen'),
    CancelSubscriptionReasons: later('CancelSubscriptionReasonsScreen'),
    DeleteAccountConfirmationModal: later('DeleteAccountConfirmationModal', transparentModal),
    CancellationConfirmationModal: later('CancellationConfirmationModal', transparentModal),
    Reactivation: later('ReactivationScreen'),
    ReactivationPlanSelection: later('ReactivationPlanSelectionScreen'),
    ReactivationUpdatePayment: later('ReactivationUpdatePayment'),
    ReactivationUpdateAddress: later('ReactivationUpdateAddress'),
    ReactivationSuccess: later('ReactivationSuccess'),
    DeleteAccountModal: later('DeleteAccountModal', transparentModal),
    RescheduleModal: later('RescheduleOverlay', transparentModal),
    Support: later('SupportScreen'),
  },
});
