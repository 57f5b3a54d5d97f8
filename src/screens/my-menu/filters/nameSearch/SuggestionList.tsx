/*
 * Draws the suggested names as a floating list of buttons and reports which one is pressed. It
 * decides nothing itself: the search field passes in the names and, from the focus callbacks,
 * learns whether the list is still in use.
 */
import Search from 'lucide-react-native/icons/search';
import { View } from 'react-native';

import { Pressable } from '@/components/kit/buttons/Pressable';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';

interface Props {
  /**
   * Must hold no duplicates, as each name is also the key of its row.
   */
  names: readonly string[];
  /**
   * Gets the full name, even where the row cuts it to one line.
   */
  onPick: (name: string) => void;
  /** The keyboard's focus comes to a name, or leaves it. */
  onFocus: () => void;
  /**
   * Moving between two names fires this for the one and onFocus for the other, so a blur alone
   * does not mean that the list was left.
   */
  onBlur: () => void;
}

/** Lies over whatever stands below the search field. */
export function SuggestionList({ names, onPick, onFocus, onBlur }: Props) {
  return (
    <View
      testID="suggestions-list"
      style={tailwind(
        'absolute top-12 left-0 right-0 mt-1 py-1 bg-white rounded-md border border-separator shadow-lg',
      )}
    >
      {names.map((name) => (
        <Pressable
          key={name}
          testID="suggestion-item-product"
          role="button"
          onPress={() => onPick(name)}
          onFocus={onFocus}
          onBlur={onBlur}
          style={({ pressed }) =>
            tailwind(`flex-row items-center min-h-11 px-4 ${pressed ? 'bg-teal-lightest' : ''}`)
          }
        >
          <Search size={16} color={getColor('grey-dark')} />
          <BaseText text={name} numberOfLines={1} classes="flex-1 ml-3 text-sm" />
        </Pressable>
      ))}
    </View>
  );
}
