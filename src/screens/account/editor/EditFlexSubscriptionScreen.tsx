import { KnownCustomer } from '@/components/content/KnownCustomer';
import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { TitleText } from '@/components/kit/text/TitleText';
import { useHasScheduledSubscription } from '@/hooks/plan';
import translate from '@/i18n';
import { NoSubscriptionFlex } from '../subscriptions/NoSubscriptionFlex';
import { FlexSubscriptionDetailsEdit } from './FlexSubscriptionDetailsEdit';

/** A subscriber changes the delivery day, the plan, or both. */
export function EditFlexSubscriptionScreen() {
  const hasSubscription = useHasScheduledSubscription();
  return (
    <SecondaryPage
      testID="edit-flex-subscription-screen"
      title={translate('editFlexSubscriptionScreen.title')}
      hasTabs
    >
      <KnownCustomer height={480} isAboutPlan>
        {hasSubscription ? <Editor /> : <Ended />}
      </KnownCustomer>
    </SecondaryPage>
  );
}

const Editor = () => (
  <>
    <TitleText
      role="heading"
      text={translate('flexSubscriptionDetails.subscription.title')}
      classes="text-xl mt-2"
    />
    <Alert
      type={TYPES.ALERT}
      desc={translate('subscriptions.editPlanFrequency.warning')}
      numberOfLines={0}
      alertStyleClasses="my-3 rounded-md"
    />
    <FlexSubscriptionDetailsEdit />
  </>
);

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
