import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { selectGonePlan, selectOwnPlan } from '@/state/upsell/ownPlan';

/** Tells a former subscriber that the plan or the size they wanted isn't available, and another is offered instead. */
export function OwnPlanGone({ classes }: { classes?: string }) {
  const planName = useAppSelector(selectGonePlan);
  const isOtherSize = useAppSelector((state) => selectOwnPlan(state).name === planName);
  if (!planName) return null;
  return (
    <Alert
      type={TYPES.INFO}
      desc={translate(isOtherSize ? 'reactivation.sizeGone' : 'reactivation.planGone', {
        planName,
      })}
      numberOfLines={0}
      alertStyleClasses={classes}
    />
  );
}
