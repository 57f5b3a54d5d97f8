import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { selectIsOwnPlanGone } from '@/state/upsell/returnPlan';

/** Says so when a former subscriber is offered another plan than their own. */
export function OwnPlanGone({ classes }: { classes?: string }) {
  if (!useAppSelector(selectIsOwnPlanGone)) return null;
  return (
    <Alert
      type={TYPES.INFO}
      desc={translate('reactivation.planGone')}
      numberOfLines={0}
      alertStyleClasses={classes}
    />
  );
}
