/*
 * Chooses the words for a missing recommendation by its state, and leaves the spinner and the
 * retry button to Unavailable.
 */
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { Unavailable } from '../layout/Unavailable';
import { selectRecommendationState } from '@/state/upsell/recommendations';

/** Says why there is no plan to choose from. */
export function NoRecommendations({ onRetry }: { onRetry: () => void }) {
  const state = useAppSelector(selectRecommendationState);
  const words =
    state === STATES.ERROR
      ? { title: translate('questionnaire.plansFailed') }
      : {
          title: translate('questionnaire.noPlanTitle'),
          text: translate('questionnaire.noPlanText'),
        };
  // While fetching, the words for "no plan" are passed along too, but Unavailable shows just its
  // spinner then.
  return <Unavailable isLoading={state === STATES.FETCHING} onRetry={onRetry} {...words} />;
}
