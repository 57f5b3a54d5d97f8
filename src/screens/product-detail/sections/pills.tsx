import Clock from 'lucide-react-native/icons/clock';
import Flame from 'lucide-react-native/icons/flame';
import { Pill } from '@/components/kit/buttons/Pill';
import { getColor } from '@/components/kit/style';
import translate from '@/i18n';

export const PrepTimePill = ({ prepTime }: { prepTime: number }) => (
  <Pill
    testID="productDetail.prepTime"
    text={translate('productDetail.prepTime', { prepTime })}
    icon={<Clock size={14} color={getColor('black')} aria-hidden />}
    pillClasses="self-center mt-3 px-3 bg-golden-light"
  />
);

export const CaloriesPill = ({ calories }: { calories: number }) => (
  <Pill
    testID="product-detail__calories"
    text={`${calories} ${translate('productDetail.nutritionData.calories.unit')}`}
    icon={<Flame size={14} color={getColor('black')} aria-hidden />}
    pillClasses="mb-1 bg-golden-light"
  />
);
