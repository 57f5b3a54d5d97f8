/*
 * Asks for the visitor's goals with ready meals, as tiles of which several can be selected. Page
 * one supplies the options, a note and a link to the menu preview; presses go to the store and
 * return through the `goals` answer.
 */
import { RichTextTypes, useContentfulRichText } from '@/components/content/richText';
import { useAppDispatch } from '@/hooks/store';
import { setDietaryGoals, updateDietaryGoals } from '@/state/upsell/actions';
import { linkOf, richTextOf } from '../content/stepData';
import { FinePrint, LinkTile } from '../layout/belowAnswers';
import { OptionGrid } from '../layout/OptionGrid';
import { Question } from '../layout/Question';
import { Unavailable } from '../layout/Unavailable';
import { useAnswer } from '../useAnswer';
import { useDefaultAnswers } from '../useDefaultAnswers';
import { useReadyToEatPage } from './useReadyToEatPage';

/** What the visitor hopes to get out of ready meals. */
export function GetToKnowYouRTEStepOne({ openBottomSheet }: { openBottomSheet: () => void }) {
  const dispatch = useAppDispatch();
  const goals = useAnswer('goals');
  const page = useReadyToEatPage(1);
  const { title, options } = page;
  // Read by position: the first entry is skipped, the second is the note and the third holds the
  // link. Reordering the content would swap them.
  const [, note, preview] = page.contentCollection;
  const blocks = useContentfulRichText(richTextOf(note), RichTextTypes.SHARE_WITH_FRIENDS);
  const link = linkOf(preview);
  const [first] = options;
  // Options marked as default are set together in one action: with B and C marked, the answer
  // becomes B and C. If none is marked, the first option is toggled instead.
  useDefaultAnswers(options, goals, () => {
    const defaults = options.filter(({ isDefault }) => isDefault).map(({ code }) => code);
    if (defaults.length > 0) dispatch(setDietaryGoals(defaults));
    else if (first) dispatch(updateDietaryGoals(first.code));
  });

  if (!first) return <Unavailable isLoading={page.isLoading} onRetry={page.reload} />;
  return (
    <Question title={title}>
      <OptionGrid
        label={title}
        role="checkbox"
        columns={page.numberOfColumns === 3 ? 3 : 2}
        tiles={options.map(({ code, title: text, icon }) => ({
          code,
          text,
          icon,
          isSelected: goals.includes(code),
          onPress: () => dispatch(updateDietaryGoals(code)),
        }))}
      />
      <FinePrint text={blocks?.[0]} />
      <LinkTile text={link?.text} icon={link?.icon} onPress={openBottomSheet} />
    </Question>
  );
}
