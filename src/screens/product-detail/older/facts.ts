import { translateCode } from '@/i18n';
import type { ProductDetailRecord } from '@/state/productDetail/types';
import type { NutritionFact } from '../sections/cards';

/** "2 tbsp olive oil" */
export const ingredientsOf = ({ ingredients }: ProductDetailRecord) =>
  (ingredients ?? []).map(({ id, size, name }, index) => ({
    id: id ?? index,
    text: [size, name].filter(Boolean).join(' '),
  }));

/** The nutrients that have an amount, and that we have a name for. */
export const nutritionFactsOf = ({ nutrition }: ProductDetailRecord): NutritionFact[] =>
  Object.entries(nutrition ?? {}).flatMap(([key, value]) => {
    const code = key === 'fiber' ? 'fibers' : key;
    const label = translateCode('productDetail.nutritionData', `${code}.label`, '');
    return label && value ? { code, label, value: String(value) } : [];
  });
