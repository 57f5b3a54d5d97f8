/*
 * Asks three single-choice questions about the household, which differ only in page number, answer
 * key, action and column rule. One shared component loads the page, preselects a suggestion and
 * draws the tiles as radio buttons. The column rules accept just the layouts that suit a question:
 * people get 2 unless the content says 3, meals a day get 3 unless it says 2, and days stay at 2.
 */
import { useAppDispatch } from '@/hooks/store';
import type { Maybe } from '@/services/content';
import type { AppAction } from '@/state/contract';
import {
  updateNumberOfDaysPerWeek,
  updateNumberOfMealsPerDay,
  updateNumberOfServings,
} from '@/state/upsell/actions';
import type { SelectedOptions } from '@/state/upsell/answers';
import type { QuestionNumber } from '../content/pages';
import { OptionGrid, type Columns } from '../layout/OptionGrid';
import { Question } from '../layout/Question';
import { Unavailable } from '../layout/Unavailable';
import { useAnswer } from '../useAnswer';
import { useDefaultAnswers } from '../useDefaultAnswers';
import { useReadyToEatPage } from './useReadyToEatPage';

/** How many people? */
export const GetToKnowYouRTEStepTwo = () => (
  <OneAnswer
    step={2}
    question="numberOfServings"
    update={updateNumberOfServings}
    columns={(wanted) => (wanted === 3 ? 3 : 2)}
  />
);

/** How many meals a day? */
export const GetToKnowYouRTEStepThree = () => (
  <OneAnswer
    step={3}
    question="numberOfMealsPerDay"
    update={updateNumberOfMealsPerDay}
    columns={(wanted) => (wanted === 2 ? 2 : 3)}
  />
);

/** On how many days? */
export const GetToKnowYouRTEStepFour = () => (
  <OneAnswer
    step={4}
    question="numberOfDaysPerWeek"
    update={updateNumberOfDaysPerWeek}
    columns={() => 2}
  />
);

interface Props {
  step: QuestionNumber;
  /**
   * Must name the answer that `update` writes, because the selected tile is found by reading it
   * back.
   */
  question: keyof SelectedOptions;
  /**
   * Takes a list although there is one answer, as answers are stored as lists. The new list
   * replaces the old one.
   */
  update: (answer: readonly string[]) => AppAction;
  /** As the content says. */
  columns: (wanted?: Maybe<number>) => Columns;
}

function OneAnswer({ step, question, update, columns }: Props) {
  const dispatch = useAppDispatch();
  const answer = useAnswer(question);
  const { title, subtitle, options, numberOfColumns, isLoading, reload } = useReadyToEatPage(step);
  // The first option marked as default, else the first of all: of 1, 2 and 4 with 2 marked, it is
  // 2. Undefined only when there are no options, which the check further down relies on.
  const suggested = options.find(({ isDefault }) => isDefault) ?? options[0];
  useDefaultAnswers(options, answer, () => suggested && dispatch(update([suggested.code])));

  if (!suggested) return <Unavailable isLoading={isLoading} onRetry={reload} />;
  return (
    <Question title={title} subtitle={subtitle}>
      <OptionGrid
        label={title}
        role="radio"
        columns={columns(numberOfColumns)}
        tiles={options.map(({ code, title: text, icon }) => ({
          code,
          text,
          icon,
          classes: 'py-6',
          isSelected: code === answer[0],
          // Pressing the selected tile sends the same code again, so an answer can be changed here
          // but not cleared.
          onPress: () => dispatch(update([code])),
        }))}
      />
    </Question>
  );
}
