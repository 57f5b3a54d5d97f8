/*
 * Draws three multiple-choice questions, each a thin wrapper that hands a section code, an answer
 * key, a toggle action and a column count to one shared component. That component loads the step's
 * content, takes its checkbox options and shows a tile for each. A press dispatches the toggle,
 * and the tile's selected look comes from the answer that is read back, since no choice is kept in
 * local state.
 */
import { useAppDispatch } from '@/hooks/store';
import { itemsOf } from '@/services/content';
import { GTKY_PLAN_PAGE_SECTION } from '@/state/cms/questionnaireCodes';
import type { AppAction } from '@/state/contract';
import {
  updateDietaryGoals,
  updateSelectedDietaryPrefs,
  updateSelectedOptions,
} from '@/state/upsell/actions';
import type { SelectedOptions } from '@/state/upsell/answers';
import { optionsOf, selectorOf } from '../content/stepData';
import { useGettingToKnowYou } from '../content/useGettingToKnowYou';
import { FinePrint, LinkTile } from '../layout/belowAnswers';
import { OptionGrid, type Columns } from '../layout/OptionGrid';
import { Question } from '../layout/Question';
import { Unavailable } from '../layout/Unavailable';
import { useAnswer } from '../useAnswer';
import { useDefaultAnswers } from '../useDefaultAnswers';

interface StepProps {
  pageCode: string;
}

/** What the visitor likes to eat. */
export const GetToKnowYouStepOne = (props: StepProps & { openBottomSheet: () => void }) => (
  <SeveralAnswers
    pageCode={props.pageCode}
    sectionCode={GTKY_PLAN_PAGE_SECTION.STEP_1}
    question="meal_preferences"
    toggle={updateSelectedOptions}
    columns={2}
    onLinkPress={props.openBottomSheet}
  />
);

/** Their diet. */
export const GetToKnowYouStepTwo = ({ pageCode }: StepProps) => (
  <SeveralAnswers
    pageCode={pageCode}
    sectionCode={GTKY_PLAN_PAGE_SECTION.STEP_2}
    question="dietary_prefs"
    toggle={updateSelectedDietaryPrefs}
    columns={2}
  />
);

/** What they hope to get out of it. */
export const GetToKnowYouStepThree = ({ pageCode }: StepProps) => (
  <SeveralAnswers
    pageCode={pageCode}
    sectionCode={GTKY_PLAN_PAGE_SECTION.STEP_3}
    question="goals"
    toggle={updateDietaryGoals}
    columns={1}
  />
);

interface Props extends StepProps {
  sectionCode: string;
  /**
   * Goes together with `toggle`: the tiles show the answer under this key, so the action has to
   * change that same answer or a press would not show.
   */
  question: keyof SelectedOptions;
  toggle: (code: string) => AppAction;
  columns: Columns;
  /**
   * Only the first step passes it, to open the sheet. For the others the link tile gets no
   * handler.
   */
  onLinkPress?: () => void;
}

function SeveralAnswers({ pageCode, sectionCode, question, toggle, columns, onLinkPress }: Props) {
  const dispatch = useAppDispatch();
  const chosen = useAnswer(question);
  const step = useGettingToKnowYou(pageCode, sectionCode);
  const { title, subtitle, contentCollection } = step.pageOneData;
  const options = optionsOf(selectorOf(itemsOf(contentCollection), 'checkbox'));
  const [first] = options;
  // Handed over even when there are no options yet, so the callback checks `first` itself. With
  // options A, B and C it dispatches the toggle for A alone.
  useDefaultAnswers(options, chosen, () => first && dispatch(toggle(first.code)));

  // Stays below the hooks, which must run in the same order on each render. A step without options
  // shows the loading or retry view instead of an empty question.
  if (!first) return <Unavailable isLoading={step.isLoading} onRetry={step.reload} />;
  return (
    <Question title={title} subtitle={subtitle}>
      <OptionGrid
        label={title}
        role="checkbox"
        columns={columns}
        tiles={options.map(({ code, title: text, icon }) => ({
          code,
          text,
          icon,
          isSelected: chosen.includes(code),
          onPress: () => dispatch(toggle(code)),
        }))}
      />
      <LinkTile text={step.linkTitle} icon={step.linkIcon} onPress={onLinkPress} />
      <FinePrint text={step.contentFragmentText} />
    </Question>
  );
}
