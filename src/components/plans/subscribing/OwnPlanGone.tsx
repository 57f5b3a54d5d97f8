import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { selectGonePlan } from '@/state/upsell/ownPlan';

/** Says so when a former subscriber is offered another plan than the one that they wanted. */
export function OwnPlanGone({ classes }: { classes?: string }) {
  const planName = useAppSelector(selectGonePlan);
  if (!planName) return null;
  return (
    <Alert
      type={TYPES.INFO}
      desc={translate('reactivation.planGone', { planName })}
      numberOfLines={0}
      alertStyleClasses={classes}
    />
  );
}
