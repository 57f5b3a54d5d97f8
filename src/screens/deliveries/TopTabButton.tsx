/*
 * Draws one tab as a pressable strip and title. It keeps no state: the parent decides which tab is
 * active and changes that in `onPress`. The active look and `aria-selected` both come from
 * `isActive`, so they cannot disagree.
 */
import { View } from 'react-native';
import { Pressable } from '@/components/kit/buttons/Pressable';
import { pressedBySpace } from '@/components/kit/buttons/pressProps';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';

interface Props {
  title?: string;
  isActive: boolean;
  /**
   * Runs for a press on the active tab as well, so it has to bear being called without a change.
   * The helper for the space key gets the same function.
   */
  onPress: () => void;
}

/** The active tab stands raised and open towards its list. */
export const TopTabButton = ({ title = '', isActive, onPress }: Props) => (
  <Pressable
    role="tab"
    aria-selected={isActive}
    onPress={onPress}
    {...pressedBySpace(onPress)}
    style={tailwind('flex-1')}
  >
    <View style={tailwind(`h-1 rounded-t-sm ${isActive ? 'bg-teal' : ''}`)} />
    <View
      style={tailwind(
        `flex-grow min-h-12 justify-center px-2 py-1 border-gray-300 ${isActive ? 'border-x bg-white' : 'border rounded-t-md bg-grey-light'}`,
      )}
    >
      <TitleText
        text={title}
        classes={`text-sm text-center ${isActive ? 'text-teal-darkest' : 'text-teal'}`}
      />
    </View>
  </Pressable>
);
