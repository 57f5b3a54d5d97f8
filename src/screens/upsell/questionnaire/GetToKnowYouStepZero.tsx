/*
 * Asks which kind of plan the visitor wants and reports the choice to the parent. The page is
 * requested on mount and read from the store under the same source key, so content that is already
 * held shows at once, without waiting for the request. With no cards to show, the outline appears
 * while the request runs, and an error with a retry once it has ended.
 */
import { useContext } from 'react';
import { View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { tailwind } from '@/components/kit/style';
import { L1ProductCards } from '@/components/plans/selection/L1ProductCards';
import { planCardCollection } from '@/services/content';
import { GTKY_RTE_PLAN_PAGE_CODE } from '@/state/cms/questionnaireCodes';
import { L1_PLAN_CATEGORIES_CONTENTFUL } from '@/state/upsell/constants';
import type { QuestionnaireProps } from '../types';
import { usePageRequest } from './content/usePageRequest';
import { useRTEContent } from './content/useRTEContent';
import { Question } from './layout/Question';
import { Unavailable } from './layout/Unavailable';

const { READY_TO_COOK, READY_TO_EAT } = L1_PLAN_CATEGORIES_CONTENTFUL;
/**
 * Request and content must use the same key, or the loaded page would not be found.
 */
const SOURCE = GTKY_RTE_PLAN_PAGE_CODE.STEP_0;

/** Meal kits or ready meals? */
export function GetToKnowYouStepZero({
  parentPlan,
  setParentPlan,
}: Pick<QuestionnaireProps, 'parentPlan' | 'setParentPlan'>) {
  const { isShort } = useContext(DeviceInfoContext);
  const { isLoading, reload } = usePageRequest({
    query: planCardCollection('/subscriptions/my-plan'),
    source: SOURCE,
  });
  const { promoTitle, planItems } = useRTEContent(SOURCE);

  function choose(code: string) {
    // Any code other than READY_TO_EAT counts as a meal kit, so the parent receives one of just
    // two values.
    const kind = code === READY_TO_EAT ? READY_TO_EAT : READY_TO_COOK;
    // Pressing the selected card again does not reach the parent.
    if (kind !== parentPlan) setParentPlan(kind);
  }

  // An empty list is treated like a missing one. A retry makes isLoading true again, which brings
  // back the outline, so Unavailable itself is never shown as loading.
  if (!planItems?.length) {
    return isLoading ? <Outline /> : <Unavailable isLoading={false} onRetry={reload} />;
  }
  return (
    <Question title={promoTitle}>
      <L1ProductCards
        isStacked={!isShort}
        data={planItems}
        selectedCode={parentPlan}
        onPress={choose}
      />
    </Question>
  );
}

/** The placeholder that the sign-up opens with. The question and its two cards have the same size. */
function Outline() {
  // The cards stand side by side on wide screens and below each other on others.
  const { isShort, isWide } = useContext(DeviceInfoContext);
  // Shortness is tested first: a screen that is both short and wide gets 130, not 320.
  const card = isShort ? 130 : isWide ? 320 : 232;
  return (
    <Busy style={tailwind(isShort ? 'gap-3' : 'gap-5')}>
      <BoxSkeleton width="75%" height={isShort ? 48 : 64} classes="self-center" />
      <View style={tailwind(isWide ? 'flex-row gap-3' : 'gap-3')}>
        <BoxSkeleton height={card} classes={isWide ? 'flex-1' : ''} />
        <BoxSkeleton height={card} classes={isWide ? 'flex-1' : ''} />
      </View>
    </Busy>
  );
}
