import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { AccountStackParams } from '@/navigation/routes';
import { CancellationConfirmationModal } from '@/screens/account/CancellationConfirmationModal';
import { CancelSubscriptionBenefitsScreen } from '@/screens/account/CancelSubscriptionBenefitsScreen';
import { CancelSubscriptionReasonsScreen } from '@/screens/account/CancelSubscriptionReasonsScreen';
import { ChangeDeliveryAddress } from '@/screens/account/ChangeDeliveryAddress';
import { DeleteAccountConfirmationModal } from '@/screens/account/DeleteAccountConfirmationModal';
import { DeleteAccountModal } from '@/screens/account/DeleteAccountModal';
import { EditFlexSubscriptionScreen } from '@/screens/account/EditFlexSubscriptionScreen';
import { GiftCardScreen } from '@/screens/account/GiftCardScreen';
import { PrivacySettingsScreen } from '@/screens/account/PrivacySettingsScreen';
import { ProfileScreen } from '@/screens/account/ProfileScreen';
import { ReactivationPlanSelectionScreen } from '@/screens/account/ReactivationPlanSelectionScreen';
import { ReactivationScreen } from '@/screens/account/ReactivationScreen';
import { ReactivationSuccess } from '@/screens/account/ReactivationSuccess';
import { ReactivationUpdateAddress } from '@/screens/account/ReactivationUpdateAddress';
import { ReactivationUpdatePayment } from '@/screens/account/ReactivationUpdatePayment';
import { RescheduleOverlay } from '@/screens/account/RescheduleOverlay';
import { SettingsScreen } from '@/screens/account/SettingsScreen';
import { SupportScreen } from '@/screens/account/SupportScreen';
import { UserProfileScreen } from '@/screens/account/UserProfileScreen';
import { UserPaymentScreen } from '@/screens/checkout/UserPaymentScreen';
import { WalletScreen } from '@/screens/checkout/WalletScreen';
import { DeliveryScreen } from '@/screens/deliveries/DeliveryScreen';
import { PastDeliveriesScreen } from '@/screens/deliveries/PastDeliveriesScreen';
import { UserSubscriptionsScreen } from '@/screens/account/subscriptions/UserSubscriptionsScreen';
import { transparentModal } from './transparentModal';

export const AccountStack = createNativeStackNavigator<AccountStackParams>({
  screenOptions: { headerShown: false },
  screens: {
    UserAccount: ProfileScreen,
    UserPayment: UserPaymentScreen,
    UserProfile: UserProfileScreen,
    Wallet: WalletScreen,
    PastDeliveries: PastDeliveriesScreen,
    UserSubscriptions: UserSubscriptionsScreen,
    Settings: SettingsScreen,
    GiftCard: GiftCardScreen,
    ChangeDeliveryAddress,
    Delivery: DeliveryScreen,
    EditFlexSubscription: EditFlexSubscriptionScreen,
    PrivacySettings: PrivacySettingsScreen,
    CancelSubscriptionBenefits: CancelSubscriptionBenefitsScreen,
    CancelSubscriptionReasons: CancelSubscriptionReasonsScreen,
    DeleteAccountConfirmationModal: {
      screen: DeleteAccountConfirmationModal,
      options: transparentModal,
    },
    CancellationConfirmationModal: {
      screen: CancellationConfirmationModal,
      options: transparentModal,
    },
    Reactivation: ReactivationScreen,
    ReactivationPlanSelection: ReactivationPlanSelectionScreen,
    ReactivationUpdatePayment,
    ReactivationUpdateAddress,
    ReactivationSuccess,
    DeleteAccountModal: { screen: DeleteAccountModal, options: transparentModal },
    RescheduleModal: { screen: RescheduleOverlay, options: transparentModal },
    Support: SupportScreen,
  },
});
