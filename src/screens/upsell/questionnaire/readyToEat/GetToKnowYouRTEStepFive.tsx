/*
 * Asks for the number of meals a week, by tiles or by the counter in the summary below them. Both
 * dispatch the same answer, while the selected count is read back from the signup plan, so the
 * screen follows the plan and not the press. The offered counts come from the family's plans and
 * limit both controls. A ref from the parent connects them, so that a tile can drop what was being
 * typed in the counter.
 */
import { useState, type RefObject } from 'react';

import type { TypedEntry } from '@/components/cart/Counter';
import { useAppSelector, useAppStore } from '@/hooks/store';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { fetchPlanPrices, updateNumberOfRecipes } from '@/state/upsell/actions';
import { wantedQuery } from '@/state/upsell/keepPricesCurrent';
import { weeklyMealCount } from '@/state/upsell/answers';
import { selectSignupPlan } from '@/state/upsell/signupPlan';
import { selectReadyToEatFamily } from '../../readyToEatArea';
import { OptionGrid } from '../layout/OptionGrid';
import { Question } from '../layout/Question';
import { Unavailable } from '../layout/Unavailable';
import { countsInSight } from './mealCounts';
import { MealsSummary } from './MealsSummary';
import { useReadyToEatPage } from './useReadyToEatPage';

interface Props {
  typedMeals: RefObject<TypedEntry | null>;
}

/** How many meals a week? The selected count is always that of the plan that would be bought. */
export function GetToKnowYouRTEStepFive({ typedMeals }: Props) {
  // The store itself, so that a retry builds its query from the state at the moment of the press.
  const { dispatch, getState } = useAppStore();
  // The content is only the heading, so visitors can choose without it.
  const { title, subtitle, isLoading } = useReadyToEatPage(5);
  const family = useAppSelector(selectReadyToEatFamily);
  const count = useAppSelector((state) => selectSignupPlan(state).plan?.numberOfRecipes);
  const isPricing = useAppSelector((state) => selectSignupPlan(state).state === STATES.FETCHING);
  // Sorted as numbers, since a plain sort would put 10 before 6. `flatMap` drops plans without a
  // count and builds a new array, so sorting leaves the store's data alone. The summary relies on
  // the ascending order.
  const offered = (family?.plans ?? [])
    .flatMap(({ numberOfRecipes }) => numberOfRecipes ?? [])
    .sort((one, other) => one - other);

  // Without a count there is no plan to show. A retry is offered only when no pricing is under way
  // and no counts are known; with counts but no selected plan yet, it shows as loading.
  if (count === undefined || (isLoading && !title)) {
    return (
      <Unavailable
        isLoading={isPricing || offered.length > 0}
        title={translate('questionnaire.plansFailed')}
        onRetry={() => dispatch(fetchPlanPrices(wantedQuery(getState())))}
      />
    );
  }
  const choose = (meals: number) => dispatch(updateNumberOfRecipes([String(meals)]));
  return (
    <Question title={title} subtitle={subtitle}>
      <CountTiles
        label={title}
        count={count}
        offered={offered}
        onChoose={(meals) => {
          // Comes first, so that the half-typed entry is gone before the new count is dispatched.
          typedMeals.current?.discard();
          choose(meals);
        }}
      />
      <MealsSummary count={count} offered={offered} onChoose={choose} typedMeals={typedMeals} />
    </Question>
  );
}

interface CountTilesProps {
  label: string;
  count: number;
  offered: readonly number[];
  onChoose: (count: number) => void;
}

/** Shows the suggested count and the one that was chosen before. Another choice moves no tile. */
function CountTiles({ label, count, offered, onChoose }: CountTilesProps) {
  const suggested =
    useAppSelector(({ upsellReducer }) => weeklyMealCount(upsellReducer.selectedOptions)) ?? 0;
  // Keeps the count of the first render and ignores later ones, which holds the tiles still. The
  // parent mounts this only once a count is known.
  const [first] = useState(count);
  // With 6, 8 and 10 offered and 8 chosen on arrival, a suggestion of 10 is the anchor, but a
  // suggestion of 14 has no plan and 8 takes over. The anchor's tile carries the "suggested"
  // label.
  const anchor = offered.includes(suggested) ? suggested : first;
  return (
    <OptionGrid
      label={label}
      role="radio"
      columns={3}
      tiles={countsInSight(offered, anchor, first).map((meals) => ({
        code: 'heat-and-eat-step-5-option-selector',
        text: String(meals),
        classes: 'py-2',
        textClasses: 'text-xl font-bold',
        isSelected: meals === count,
        showFavoriteIcon: meals === anchor,
        favoriteLabel: translate('questionnaire.suggested'),
        onPress: () => onChoose(meals),
      }))}
    />
  );
}
