/*
 * Tells from the store whether the customer has or had a subscription, and opens the matching
 * purchase page.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import type { RootParams } from '@/navigation/routes';
import { isFlexSubscriber } from '@/state/delivery/subscriber';
import { selectIsEligibleForReactivation } from '@/state/upsell/selectors';
import { useAccountNavigation } from '../navigation';
import { useAppSelector } from '../store';
import { useThrottledCallback } from '../timing/useThrottledCallback';

export const useHasActiveFlexSubscription = (): boolean =>
  useAppSelector((state) => isFlexSubscriber(state.userReducer.user));

/** Has had a subscription, and has none now. */
export const useIsEligibleForReactivation = (): boolean =>
  useAppSelector(selectIsEligibleForReactivation);

/** Opens the reactivation for former subscribers, and the sign-up for everybody else. */
export function useSelectUpsellScreen() {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const openInAccount = useAccountNavigation();
  // Past subscription info alone is not enough: a customer who has it but is a flex subscriber
  // goes to 'Upsell'.
  const isFormerSubscriber = useAppSelector(
    ({ upsellReducer, userReducer }) =>
      !!upsellReducer.pastSubscriptionInfo && !isFlexSubscriber(userReducer.user),
  );
  // The press picks its page from isFormerSubscriber, so that value is a dependency: past info
  // that arrives after the first render has to change where the button leads.
  const pushUpsellModal = useThrottledCallback(
    () => (isFormerSubscriber ? openInAccount('Reactivation') : navigation.navigate('Upsell')),
    { timeout: 2_000, dependencies: [isFormerSubscriber] },
  );
  return { pushUpsellModal };
}
