import { memo, useEffect, useRef, type ComponentRef, type Ref } from 'react';
import { View } from 'react-native';

import { PressableDebounce } from '@/components/kit/buttons/PressableDebounce';
import { ScrollView } from '@/components/kit/lists/scrolling';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import type { MenuPill } from './pills';

interface Props {
  /** Of the tab. With another one the row begins anew, without any movement. */
  categoryCode: string;
  pills: readonly MenuPill[];
  chosenLabel?: string;
  onChoose: (label: string) => void;
}

type Box = ComponentRef<typeof View>;

/** So much of the pill before the chosen one stays in sight, to show that there is more. */
const GLIMPSE = 48;

/** The row of sub-categories. It keeps the chosen one in sight. */
export function ScrollableMenu({ categoryCode, pills, chosenLabel, onChoose }: Props) {
  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);
  const row = useRef<Box>(null);
  const chosen = useRef<Box>(null);
  const chosenIndex = pills.findIndex(({ label }) => label === chosenLabel);

  const lastCategory = useRef(categoryCode);
  useEffect(() => {
    const animated = lastCategory.current === categoryCode;
    lastCategory.current = categoryCode;
    const scrollTo = (x: number) => scrollView.current?.scrollTo({ x, animated });
    if (chosenIndex <= 0) scrollTo(0);
    else if (row.current) {
      chosen.current?.measureLayout(row.current, (x) => scrollTo(Math.max(0, x - GLIMPSE)));
    }
  }, [categoryCode, chosenIndex, chosenLabel]);

  return (
    <ScrollView
      ref={scrollView}
      horizontal
      scrollsToTop={false}
      bounces={false}
      showsHorizontalScrollIndicator={false}
      // On an iPhone each event of the gliding row would end a press elsewhere on the page.
      scrollEventThrottle={-1}
      style={tailwind('flex-grow-0')}
    >
      <View
        ref={row}
        role="tablist"
        collapsable={false}
        style={tailwind('flex-row gap-2 px-4 py-0.5')}
      >
        {pills.map(({ label }, index) => (
          <Pill
            key={index}
            ref={index === chosenIndex ? chosen : undefined}
            label={label}
            isChosen={index === chosenIndex}
            onChoose={onChoose}
          />
        ))}
      </View>
    </ScrollView>
  );
}

interface PillProps {
  label: string;
  isChosen: boolean;
  onChoose: (label: string) => void;
  ref?: Ref<Box>;
}

const Pill = memo(function Pill({ label, isChosen, onChoose, ref }: PillProps) {
  return (
    <View ref={ref} collapsable={false}>
      <PressableDebounce
        testID={`l2-category-list-${label}`}
        role="tab"
        aria-selected={isChosen}
        // A choice is set, not toggled: a second press does no harm, and a quick way back is wanted.
        debounceTime={0}
        hitSlop={2}
        onPress={() => onChoose(label)}
        style={tailwind(
          'justify-center min-w-14 h-10 px-4 rounded-full border ' +
            (isChosen ? 'bg-teal border-teal' : 'bg-white border-grey-medium'),
        )}
      >
        <BaseText
          text={label}
          classes={`text-sm text-center ${isChosen ? 'font-bold text-white' : 'font-medium'}`}
          numberOfLines={1}
        />
      </PressableDebounce>
    </View>
  );
});
