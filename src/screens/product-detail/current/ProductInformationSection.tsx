/*
 * Lists the details of a product below its picture, from price and marks to nutrition and what the
 * cook needs. Allergens, nutrients and calories come from dietOf, which is given the product and
 * the selected protein, so they can change with the choice. Description, ingredients and needs
 * stay those of the product.
 */
import { AllergenTextRow } from '@/components/products/rows/AllergenTextRow';
import { ProteinCustomizationListV2 } from '@/components/proteins/ProteinCustomizationListV2';
import type { ProteinChoice } from '@/components/proteins/useProteinChoice';
import { translateCode } from '@/i18n';
import { dietOf } from '@/state/products/diet';
import type { Nutrient, ProductModel } from '@/state/products/model';
import { primaryOf } from '@/state/products/proteinPrices';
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
  const diet = dietOf(product, selected);
  // A single option leaves nothing to choose, so the protein list needs at least two. Until one is
  // selected, the options are compared with the one that primaryOf picks.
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
          comparedWith={selected ?? primaryOf(options)}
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
 * A value of 12 with the unit 'g' reads '12g'. A value of 0 is kept, since ?? replaces only null
 * and undefined, for which a dash is shown.
 */
const toFact = ({ name, value, unit }: Nutrient): NutritionFact => ({
  code: name,
  label: translateCode('productDetail.nutritionData', `${name}.label`, name),
  value: `${value ?? '-'}${unit ?? ''}`,
});
