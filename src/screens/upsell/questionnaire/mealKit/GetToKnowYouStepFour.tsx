/*
 * Asks for the number of servings and stores the code of one option as a list of one. The options
 * come from the page's content, the selection from the stored answer; a press or the default goes
 * through choose, which updates the store and so the tiles.
 */
import { useAppDispatch } from '@/hooks/store';
import { itemsOf } from '@/services/content';
import { GTKY_PLAN_PAGE_SECTION } from '@/state/cms/questionnaireCodes';
import { updateNumberOfServings } from '@/state/upsell/actions';
import { optionsOf, selectorOf } from '../content/stepData';
import { useGettingToKnowYou } from '../content/useGettingToKnowYou';
import { FinePrint, LinkTile, Reinforcement } from '../layout/belowAnswers';
import { columnsFor, OptionGrid } from '../layout/OptionGrid';
import { Question } from '../layout/Question';
import { Unavailable } from '../layout/Unavailable';
import { useAnswer } from '../useAnswer';
import { useDefaultAnswers } from '../useDefaultAnswers';

/** How many servings? */
export function GetToKnowYouStepFour({ pageCode }: { pageCode: string }) {
  const dispatch = useAppDispatch();
  const answer = useAnswer('numberOfServings');
  const step = useGettingToKnowYou(pageCode, GTKY_PLAN_PAGE_SECTION.STEP_4);
  const { title, subtitle, contentCollection } = step.pageOneData;
  const options = optionsOf(selectorOf(itemsOf(contentCollection), 'radio'));
  const [first] = options;
  // Undefined while there is no answer, or when the stored code is not among the options; then no
  // tile is selected and no message shows.
  const chosen = options.find(({ code }) => code === answer[0]);
  const choose = (code: string) => {
    // Pressing the selected tile again sends nothing.
    if (code !== chosen?.code) dispatch(updateNumberOfServings([code]));
  };
  // The default is the first option. Before the content has loaded there is no first, and the
  // callback does nothing. The hook has to stay above the early return, since hooks must run in
  // the same order on every render.
  useDefaultAnswers(options, answer, () => first && choose(first.code));

  if (!first) return <Unavailable isLoading={step.isLoading} onRetry={step.reload} />;
  return (
    <Question title={title} subtitle={subtitle}>
      <OptionGrid
        label={title}
        role="radio"
        columns={columnsFor(options.length)}
        tiles={options.map(({ code, title: text, icon }) => ({
          code,
          text,
          icon,
          classes: 'py-7',
          isSelected: code === chosen?.code,
          onPress: () => choose(code),
        }))}
      />
      <Reinforcement message={chosen?.reinforcementMessage} />
      <LinkTile text={step.linkTitle} icon={step.linkIcon} />
      <FinePrint text={step.contentFragmentText} />
    </Question>
  );
}
