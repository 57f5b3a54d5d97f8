/*
 * Draws small pills with an icon for preparation time and calories. ProductPills decides which of
 * them appear, and when there is neither it draws no container, so the margins passed to it leave
 * no gap.
 */
import Clock from 'lucide-react-native/icons/clock';
import Flame from 'lucide-react-native/icons/flame';
import { View } from 'react-native';
import { Pill } from '@/components/kit/buttons/Pill';
import { getColor, tailwind } from '@/components/kit/style';
import translate from '@/i18n';

export const PrepTimePill = ({ prepTime }: { prepTime: number }) => (
  <Pill
    testID="productDetail.prepTime"
    text={translate('productDetail.prepTime', { prepTime })}
    icon={<Clock size={14} color={getColor('black')} aria-hidden />}
    pillClasses="px-3 bg-golden-light"
  />
);

/**
 * The number is printed as it comes, without a check or rounding. Anyone who uses this pill
 * directly has to keep out 0 and NaN, as ProductPills does.
 */
export const CaloriesPill = ({ calories }: { calories: number }) => (
  <Pill
    testID="product-detail__calories"
    text={`${calories} ${translate('productDetail.nutritionData.calories.unit')}`}
    icon={<Flame size={14} color={getColor('black')} aria-hidden />}
    pillClasses="bg-golden-light"
  />
);

interface Props {
  /** Minutes. */
  prepTime?: number;
  /**
   * Must be above 0 to be shown; a missing value becomes 0 and NaN fails the comparison as well.
   */
  calories?: number;
  containerClasses?: string;
}

/** Nothing is said of what is not known. */
export const ProductPills = ({ prepTime = 0, calories = 0, containerClasses = '' }: Props) =>
  (prepTime > 0 || calories > 0) && (
    <View style={tailwind(`flex-row flex-wrap gap-2 ${containerClasses}`)}>
      {prepTime > 0 && <PrepTimePill prepTime={prepTime} />}
      {calories > 0 && <CaloriesPill calories={calories} />}
    </View>
  );
