import { ProteinCustomizationListV2 } from '@/components/proteins/ProteinCustomizationListV2';
import type { ProteinChoice } from '@/components/proteins/useProteinChoice';
import { translateCode } from '@/i18n';
import type { Nutrient, ProductModel, ProteinOption } from '@/state/products/model';
import { AllergenTextRow } from '../sections/AllergenTextRow';
import { Ingredients, NutritionSection, WhatYouNeed, type NutritionFact } from '../sections/cards';
import { Description } from '../sections/Description';
import { ProductDetailPriceRow } from '../sections/ProductDetailPriceRow';
import { ProductMarks } from '../sections/ProductMarks';

interface Props {
  product: ProductModel;
  choice: ProteinChoice;
  /** Off where the price stands beside the add button. */
  showsPrice: boolean;
}

export function ProductInformationSection({ product, choice, showsPrice }: Props) {
  const { options, selected, surcharge } = choice;
  const diet = dietOf(product, selected?.isNoProteinOption ? undefined : selected);
  return (
    <>
      {showsPrice && (
        <ProductDetailPriceRow
          product={product}
          surcharge={surcharge}
          isV3Week
          containerClasses="mt-4"
        />
      )}
      <ProductMarks product={product} />
      {options.length > 1 && (
        <ProteinCustomizationListV2
          choice={choice}
          comparedWith={selected}
          servings={product.portionSize}
        />
      )}
      <Description text={product.description} hasHeading />
      <AllergenTextRow allergens={diet.allergens} mayContains={diet.mayContains} />
      <Ingredients ingredients={(product.ingredients ?? []).map((text, id) => ({ id, text }))} />
      <NutritionSection facts={(diet.nutrients ?? []).map(toFact)} calories={diet.calories} />
      <WhatYouNeed needs={product.needs} />
    </>
  );
}

/**
 * What the meal holds with this protein. A protein that says nothing of allergens is not free of
 * them: those of the dish stand then.
 */
const dietOf = (product: ProductModel, protein: ProteinOption | undefined) => ({
  allergens: protein?.allergens ?? product.allergens,
  mayContains: protein?.mayContain ?? product.mayContains,
  nutrients: protein ? protein.nutrients : product.nutrients,
  calories: protein
    ? protein.nutrients?.find(({ name }) => name === 'calories')?.value
    : product.calories,
});

const toFact = ({ name, value, unit }: Nutrient): NutritionFact => ({
  code: name,
  label: translateCode('productDetail.nutritionData', `${name}.label`, name),
  value: `${value ?? '-'}${unit ?? ''}`,
});
