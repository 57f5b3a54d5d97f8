import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import { FlexSubscriptionDetailsEdit } from './FlexSubscriptionDetailsEdit';

/** A subscriber changes the delivery day, the plan, or both. */
export function EditFlexSubscriptionScreen() {
  return (
    <SecondaryPage
      testID="edit-flex-subscription-screen"
      title={translate('editFlexSubscriptionScreen.title')}
      hasTabs
    >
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
    </SecondaryPage>
  );
}
