/*
 * Chooses between the editor and a notice that the subscription has ended. The editor needs both a
 * scheduled subscription and a known plan. Otherwise KnownCustomer wraps the notice, because a
 * missing subscription alone doesn't prove that it has ended.
 */
import { KnownCustomer } from '@/components/content/KnownCustomer';
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { useHasScheduledSubscription } from '@/hooks/plan';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { isPlanUnknown } from '@/state/user/isPlanUnknown';
import { NoSubscriptionFlex } from '../subscriptions/NoSubscriptionFlex';
import { EditorPage } from './EditorPage';
import { FlexSubscriptionDetailsEdit } from './FlexSubscriptionDetailsEdit';

/** A subscriber changes the delivery day, the plan, or both. */
export function EditFlexSubscriptionScreen() {
  const hasSubscription = useHasScheduledSubscription();
  const isUnknown = useAppSelector(isPlanUnknown);
  // If either condition fails while the editor is open, the editor unmounts and a chosen day that
  // wasn't saved is lost.
  if (hasSubscription && !isUnknown) return <FlexSubscriptionDetailsEdit />;
  return (
    <EditorPage>
      <KnownCustomer height={480} isAboutPlan>
        <Ended />
      </KnownCustomer>
    </EditorPage>
  );
}

/** The subscription was cancelled elsewhere while this page was open. */
const Ended = () => (
  <>
    <Alert
      type={TYPES.INFO}
      desc={translate('subscriptions.hasEnded')}
      alertStyleClasses="my-3 rounded-md"
    />
    <NoSubscriptionFlex />
  </>
);
