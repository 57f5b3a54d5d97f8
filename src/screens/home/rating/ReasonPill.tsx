/*
 * Draws one reason as a checkbox without state of its own: the parent passes isChosen and changes
 * it in onToggle, which a press and the handler for the space key share.
 */
import { Pressable } from '@/components/kit/buttons/Pressable';
import { ANSWERS_AT_ONCE, pressedBySpace } from '@/components/kit/buttons/pressProps';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';

interface Props {
  text: string;
  isChosen: boolean;
  /**
   * Gets no value, so the parent works out the new state from its own.
   */
  onToggle: () => void;
}

export const ReasonPill = ({ text, isChosen, onToggle }: Props) => (
  <Pressable
    role="checkbox"
    aria-checked={isChosen}
    onPress={onToggle}
    {...pressedBySpace(onToggle)}
    {...ANSWERS_AT_ONCE}
    hitSlop={4}
    style={tailwind(
      `justify-center max-w-full min-h-10 px-4 py-1 rounded-full border border-teal ${isChosen ? 'bg-teal' : ''}`,
    )}
  >
    <BaseText text={text} classes={`text-sm ${isChosen ? 'text-white' : 'text-teal'}`} />
  </Pressable>
);
