import { IS_SHORT } from '@/components/kit/style';
import { L1ProductCards } from '@/components/plans/selection/L1ProductCards';
import { useAppStore } from '@/hooks/store';
import { planCardCollection } from '@/services/content';
import { GTKY_RTE_PLAN_PAGE_CODE } from '@/state/cms/questionnaireCodes';
import { L1_PLAN_CATEGORIES_CONTENTFUL } from '@/state/upsell/constants';
import { chooseParentPlan } from '../machine/chooseParentPlan';
import type { QuestionnaireProps } from '../types';
import { usePageRequest } from './content/usePageRequest';
import { useRTEContent } from './content/useRTEContent';
import { Question } from './layout/Question';
import { Unavailable } from './layout/Unavailable';

const { READY_TO_COOK, READY_TO_EAT } = L1_PLAN_CATEGORIES_CONTENTFUL;
const SOURCE = GTKY_RTE_PLAN_PAGE_CODE.STEP_0;

/** Meal kits or ready meals? */
export function GetToKnowYouStepZero({
  parentPlan,
  setParentPlan,
}: Pick<QuestionnaireProps, 'parentPlan' | 'setParentPlan'>) {
  const store = useAppStore();
  const { isLoading, reload } = usePageRequest(
    planCardCollection('/subscriptions/my-plan'),
    SOURCE,
  );
  const { promoTitle, planItems } = useRTEContent(SOURCE);

  function choose(code: string) {
    const kind = code === READY_TO_EAT ? READY_TO_EAT : READY_TO_COOK;
    setParentPlan(kind);
    chooseParentPlan(store, kind);
  }

  if (!planItems?.length) return <Unavailable isLoading={isLoading} onRetry={reload} />;
  return (
    <Question title={promoTitle}>
      <L1ProductCards
        isStacked={!IS_SHORT}
        data={planItems}
        selectedCode={parentPlan}
        onPress={choose}
      />
    </Question>
  );
}
