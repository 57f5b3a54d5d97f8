/*
 * Asks for the number of recipes, showing the counts that are both listed by the page and offered
 * by the recommendations. The selected tile follows the count that would be bought, not the stored
 * answer, so a count can be selected before anyone has pressed one. Presses and the correcting
 * effect send the same action, and the new count returns through the selectors. The content has to
 * load before the plans matter, hence the order of the two early returns.
 */
import { useEffect, useState } from 'react';

import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { itemsOf } from '@/services/content';
import { GTKY_PLAN_PAGE_SECTION } from '@/state/cms/questionnaireCodes';
import { updateNumberOfRecipes } from '@/state/upsell/actions';
import { optionsOf, selectorOf } from '../content/stepData';
import { useGettingToKnowYou } from '../content/useGettingToKnowYou';
import { FinePrint, LinkTile, Reinforcement } from '../layout/belowAnswers';
import { columnsFor, OptionGrid } from '../layout/OptionGrid';
import { Question } from '../layout/Question';
import { Unavailable } from '../layout/Unavailable';
import { useAnswer } from '../useAnswer';
import { NoRecommendations } from './NoRecommendations';
import { selectOfferedRecipeCounts, selectRecipeCount } from '@/state/upsell/recommendations';

interface Props {
  pageCode: string;
  openBottomSheet: () => void;
  reloadRecommendedPlans: () => void;
}

/** How many recipes a week? An option's title is its count, and is what is stored. */
export function GetToKnowYouStepFive({ pageCode, openBottomSheet, reloadRecommendedPlans }: Props) {
  const dispatch = useAppDispatch();
  const [answer] = useAnswer('numberOfRecipes');
  // Made a string because option titles are strings and are compared with ===.
  const wouldBeBought = String(useAppSelector(selectRecipeCount));
  const offered = useAppSelector(selectOfferedRecipeCounts);
  const step = useGettingToKnowYou(pageCode, GTKY_PLAN_PAGE_SECTION.STEP_5);
  const { title, subtitle, contentCollection } = step.pageOneData;
  const options = optionsOf(selectorOf(itemsOf(contentCollection), 'radio'));
  const visible = options.filter((option) => offered.includes(option.title));
  // While the popular count is unknown, the template gives "undefined", which matches no count, so
  // no tile gets the star.
  const popular = visible.find(({ title: count }) => count === `${step.mostPopularRecipeQuantity}`);
  // With 3 and 4 visible and 6 in the plan, the first one, 3, is taken; with none visible, chosen
  // is undefined.
  const chosen = visible.find((option) => option.title === wouldBeBought) ?? visible[0];
  const chosenCount = chosen?.title;
  // Fixed at the first render, so that the notice below keeps speaking of the answer they came
  // with, even after another press.
  const [earlier] = useState(answer);
  // An earlier "5" with 3 and 4 visible gives true; no earlier answer gives false.
  const isMissed = !!earlier && !visible.some((option) => option.title === earlier);

  // The plan may come in a number that the page does not list.
  useEffect(() => {
    // Once the stored count agrees with the page, nothing more is sent, which keeps the effect
    // from repeating itself.
    if (chosenCount && chosenCount !== wouldBeBought) {
      dispatch(updateNumberOfRecipes([chosenCount]));
    }
  }, [dispatch, chosenCount, wouldBeBought]);

  if (options.length === 0) return <Unavailable isLoading={step.isLoading} onRetry={step.reload} />;
  if (!chosen) return <NoRecommendations onRetry={reloadRecommendedPlans} />;
  return (
    <Question title={title} subtitle={subtitle}>
      {isMissed && (
        <Alert
          type={TYPES.INFO}
          desc={translate('questionnaire.countMissed', { recipes: earlier })}
          numberOfLines={0}
        />
      )}
      <OptionGrid
        label={title}
        role="radio"
        columns={columnsFor(visible.length)}
        tiles={visible.map(({ code, title: count, icon }) => ({
          code,
          text: count,
          icon,
          classes: 'pt-5 pb-3',
          textClasses: 'font-bold',
          isSelected: count === chosenCount,
          showFavoriteIcon: count === popular?.title,
          favoriteLabel: translate('questionnaire.mostPopular'),
          listContainsIcon: step.mostPopularRecipeQuantity !== undefined,
          onPress: () => dispatch(updateNumberOfRecipes([count])),
        }))}
      />
      <Reinforcement message={chosen.reinforcementMessage} />
      <LinkTile text={step.linkTitle} icon={step.linkIcon} onPress={openBottomSheet} />
      <FinePrint text={step.contentFragmentText} />
    </Question>
  );
}
