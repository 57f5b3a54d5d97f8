/*
 * Shows the details of a scheduled subscription, or an invitation to subscribe if there is none,
 * inside a KnownCustomer frame marked as being about the plan.
 */
import { KnownCustomer } from '@/components/content/KnownCustomer';
import { useHasScheduledSubscription } from '@/hooks/plan';
import { NoSubscriptionFlex } from './NoSubscriptionFlex';
import { SubscriptionDetails } from './SubscriptionDetails';

export function FlexSubscriptionCard() {
  const hasSubscription = useHasScheduledSubscription();
  return (
    <KnownCustomer height={160} isAboutPlan>
      {hasSubscription ? <SubscriptionDetails /> : <NoSubscriptionFlex />}
    </KnownCustomer>
  );
}
