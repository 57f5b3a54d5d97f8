/*
 * Lists the cards that lead from the account page to its other pages. Pressing one opens a route
 * through the account navigation, except for support, which has a launcher of its own; payment
 * also starts Stripe on the way. The Wallet card depends on an active subscription, and its badge
 * on there being credit as well.
 */
import CalendarSync from 'lucide-react-native/icons/calendar-sync';
import CreditCard from 'lucide-react-native/icons/credit-card';
import Gift from 'lucide-react-native/icons/gift';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import Package from 'lucide-react-native/icons/package';
import Settings from 'lucide-react-native/icons/settings';
import User from 'lucide-react-native/icons/user';
import Wallet from 'lucide-react-native/icons/wallet';
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { initializeStripe } from '@/components/payment/usePaymentProvider';
import { formatCurrency } from '@/formatting/money';
import { useAccountNavigation } from '@/hooks/navigation';
import { useHasActiveSubscription, useStoreCredit } from '@/hooks/user';
import translate from '@/i18n';
import { CARD_ICON, ProfileScreenCard } from '../ProfileScreenCard';
import { useLaunchSupport } from './useLaunchSupport';

/** The links to the other pages of the account. */
export function RenderCards() {
  const open = useAccountNavigation();
  const launchSupport = useLaunchSupport();
  const isSubscriber = useHasActiveSubscription();
  // The amount is text, and "0.00" would count as true, so the flag decides on the badge and not
  // the amount.
  const { storeCredit, userHasStoreCredit } = useStoreCredit();

  const openPayment = () => {
    // Only to save time: the card form also waits for the provider, and shows an error if it fails.
    initializeStripe();
    // Not held up by the call above, whose result isn't awaited.
    open('UserPayment');
  };

  return (
    <View>
      <ProfileScreenCard
        icon={<User {...CARD_ICON} />}
        title={translate('profileScreen.title.profile')}
        description={translate('profileScreen.description.profile')}
        onPress={() => open('UserProfile')}
      />
      {isSubscriber && (
        <ProfileScreenCard
          icon={<Wallet {...CARD_ICON} />}
          title={translate('profileScreen.title.wallet')}
          description={translate('profileScreen.description.wallet')}
          badge={userHasStoreCredit && <CreditBadge amount={storeCredit} />}
          onPress={() => open('Wallet')}
        />
      )}
      <ProfileScreenCard
        icon={<CreditCard {...CARD_ICON} />}
        title={translate('profileScreen.title.payment')}
        description={translate('profileScreen.description.payment')}
        onPress={openPayment}
      />
      <ProfileScreenCard
        icon={<Package {...CARD_ICON} />}
        title={translate('profileScreen.title.pastDeliveries')}
        onPress={() => open('PastDeliveries')}
      />
      <ProfileScreenCard
        icon={<CalendarSync {...CARD_ICON} />}
        title={translate('profileScreen.title.subscriptions')}
        description={translate('profileScreen.description.subscriptions')}
        onPress={() => open('UserSubscriptions')}
      />
      <ProfileScreenCard
        icon={<Settings {...CARD_ICON} />}
        title={translate('profileScreen.title.settings')}
        description={translate('profileScreen.description.settings')}
        onPress={() => open('Settings')}
      />
      <ProfileScreenCard
        icon={<Gift {...CARD_ICON} />}
        title={translate('profileScreen.title.giftcard')}
        onPress={() => open('GiftCard')}
      />
      <ProfileScreenCard
        testID="account_support-card"
        icon={<MessageCircle {...CARD_ICON} />}
        title={translate('profileScreen.title.support')}
        description={translate('profileScreen.description.support')}
        onPress={launchSupport}
      />
    </View>
  );
}

/**
 * Rounded to whole dollars to keep it short, so 12.75 shows as $13, more than there is; UserInfo
 * has the exact amount. The width is a minimum equal to the height: a short amount gives a circle,
 * a longer one stretches it to a pill. The constant is declared after RenderCards, which works
 * because it is read on rendering, when the module has been evaluated.
 */
const CreditBadge = ({ amount }: { amount: string }) => (
  <View
    style={tailwind('min-w-10 h-10 px-1.5 items-center justify-center rounded-full bg-red-500')}
  >
    <TitleText text={formatCurrency({ amount, decimalPlaces: 0 })} classes="text-xs text-white" />
  </View>
);
