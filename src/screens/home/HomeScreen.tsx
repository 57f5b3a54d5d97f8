/*
 * Shows the customer's start page or the signup prompt, and hands the route's optional arrival
 * data to the toasts and the reactivation coupon.
 */
import type { StaticScreenProps } from '@react-navigation/native';

import { DynamicSignupScreen } from '@/components/auth/prompt/DynamicSignupScreen';
import { useUserAnonymous } from '@/hooks/user';
import type { HomeStackParams } from '@/navigation/routes';
import { CustomerHome } from './lazy/customerHome';
import { useArrivalToasts } from './useArrivalToasts';

/** The first tab. Guests are invited to a plan. */
export function HomeScreen({ route: { params } }: StaticScreenProps<HomeStackParams['Home']>) {
  const arrival = params?.homeScreenProps;
  useArrivalToasts(arrival);
  // Compared with false itself, so any other answer, such as undefined, leads to the signup
  // prompt.
  return useUserAnonymous() === false ? (
    <CustomerHome reactivationCoupon={arrival?.reactivationCoupon} />
  ) : (
    <DynamicSignupScreen code="shop" />
  );
}
