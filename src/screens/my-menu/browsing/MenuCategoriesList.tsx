/*
 * Draws a tab for each category and keeps no choice of its own: the selected code comes from the
 * parent, and a press hands the pressed code back to it. `Tab` is memoized and gets the parent's
 * callback as it is, with the code beside it, so a new choice redraws just the tabs whose
 * selection changed, provided the parent keeps passing the same function.
 */
import { memo, useContext } from 'react';
import { View } from 'react-native';

import { PressableDebounce } from '@/components/kit/buttons/PressableDebounce';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import type { MenuCategory } from './useMenuCategories';

interface Props {
  menuCategories: readonly MenuCategory[];
  /**
   * If it matches no category, no tab is marked as selected.
   */
  selectedCode: string;
  onCategorySelect: (code: string) => void;
}

/** The tabs of the menu. */
export function MenuCategoriesList({ menuCategories, selectedCode, onCategorySelect }: Props) {
  // Without categories there is no empty tab list for a screen reader to find.
  if (menuCategories.length === 0) return null;
  return (
    <View role="tablist" style={tailwind('flex-row flex-wrap px-4 space-x-3')}>
      {menuCategories.map(({ code, title }, index) => (
        <Tab
          key={code}
          testID={`menu-category-${index}`}
          code={code}
          title={title}
          isSelected={code === selectedCode}
          onSelect={onCategorySelect}
        />
      ))}
    </View>
  );
}

interface TabProps {
  code: string;
  title: string;
  isSelected: boolean;
  onSelect: (code: string) => void;
  testID: string;
}

const Tab = memo(function Tab({ code, title, isSelected, onSelect, testID }: TabProps) {
  // The size starts at 15, or 13 on a narrow screen, and zoomed text takes off 2: narrow and
  // zoomed gives 11.
  const { hasActiveZoomText, isNarrow } = useContext(DeviceInfoContext);
  // So small that three French tabs share one line: they are pinned, and a second costs the food.
  const fontSize = (isNarrow ? 13 : 15) - (hasActiveZoomText ? 2 : 0);
  // The unselected tab has a transparent border of the same width, so its title doesn't shift when
  // it is chosen.
  return (
    <PressableDebounce
      testID={testID}
      role="tab"
      aria-selected={isSelected}
      debounceTime={0}
      onPress={() => onSelect(code)}
      style={tailwind(
        `justify-center min-h-11 border-b-2 ${isSelected ? 'border-teal' : 'border-transparent'}`,
      )}
    >
      <BaseText
        text={title}
        classes={isSelected ? 'font-bold text-teal' : 'text-grey-dark'}
        styles={{ fontSize }}
        numberOfLines={1}
      />
    </PressableDebounce>
  );
});
