import { View } from 'react-native';
import { ScrollView } from '@/components/kit/lists/scrolling';
import { getColor, tailwind } from '@/components/kit/style';
import { WEEK_TYPES, type CarouselWeek } from '@/state/delivery/carousel/carouselWeeks';
import { isOutage } from '@/state/delivery/carousel/notices';
import { NOTICE_COLORS } from '@/components/weeks/colors';
import { DateCard } from '@/components/weeks/carousel/DateCard';
import { useSharedScrollOffset } from './useSharedScrollOffset';

interface Props {
  dateSelectors?: readonly CarouselWeek[];
  selectedBoxIndex?: number;
  /** For every card but the last, which opens the weeks to come by itself. */
  handleBoxPress?: (index: number, deliveryDate: string) => void;
  /** The week that the screen shows. */
  selectedDate?: string;
  showLoader?: boolean;
  testID?: string;
}

/** The strip of weeks above the menu. It reaches the edges of the screen and brings its own margins. */
export function DateCarousel({
  dateSelectors = [],
  selectedBoxIndex,
  handleBoxPress,
  selectedDate,
  showLoader,
  testID,
}: Props) {
  const scrolling = useSharedScrollOffset(selectedBoxIndex, selectedDate);
  const cards = dateSelectors.map((week, index) => (
    <DateCard
      key={`${week.deliveryDate}-${index}`}
      week={week}
      index={index}
      deliveryDate={week.deliveryDate}
      newDate={week.newDate}
      alertIcon={week.dateIcon?.url}
      alertDate={week.startDate}
      dateTitle={week.dateTitle}
      isSelected={index === selectedBoxIndex}
      borderColor={index === selectedBoxIndex ? selectedBorderOf(week) : UNSELECTED_BORDER}
      // Only to its own card: the others have nothing to draw anew when it changes.
      selectedDate={week.deliveryDate === selectedDate ? selectedDate : undefined}
      showLoader={showLoader}
      onPress={handleBoxPress}
    />
  ));
  // The last card may be no week to choose, but a button.
  const endsWithButton = dateSelectors.at(-1)?.type === WEEK_TYPES.FUTURE_DELIVERY;
  const weekCount = cards.length - (endsWithButton ? 1 : 0);
  return (
    <ScrollView
      {...scrolling}
      testID={testID}
      horizontal
      scrollsToTop={false}
      showsHorizontalScrollIndicator={false}
      style={tailwind('flex-grow-0 flex-shrink-0')}
      contentContainerStyle={tailwind('gap-2 px-4 py-2.5')}
    >
      <View role="tablist" style={tailwind('flex-row gap-2')}>
        {cards.slice(0, weekCount)}
      </View>
      {cards.slice(weekCount)}
    </ScrollView>
  );
}

const UNSELECTED_BORDER = '#E5E5E5';
const selectedBorderOf = (week: CarouselWeek) =>
  isOutage(week) ? NOTICE_COLORS.ink : getColor('teal');
