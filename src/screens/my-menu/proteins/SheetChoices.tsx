/*
 * Lists what a meal can be had with and puts an add button below. OptionChoices works from the
 * proteins the product carries, while VariantChoices queries the meal's detail first. Both take
 * the same props, so the sheet can draw either, and both show a skeleton while loading, then the
 * list, and a Footer unless the choice has failed. The Footer warns of avoided allergens and shows
 * either price and button or the news that the meal was added.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AddToCartButton } from '@/components/cart/AddToCartButton';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { News } from '@/components/kit/notices/News';
import { getColor, tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { MealPrice } from '@/components/prices/MealPrice';
import { AllergenTextRow } from '@/components/products/rows/AllergenTextRow';
import { useProductDetailQuery } from '@/hooks/products/detail';
import translate from '@/i18n';
import { mapDetailRecordToProduct } from '@/state/productDetail/toProduct';
import { dietOf } from '@/state/products/diet';
import type { ProductModel } from '@/state/products/model';
import { primaryOf } from '@/state/products/proteinPrices';
import type { ProductOrLine } from '@/state/products/kinds';
import { ProteinCustomizationListV2 } from '@/components/proteins/ProteinCustomizationListV2';
import { useIsAvoided } from '@/components/proteins/useIsAvoided';
import type { PressedProtein } from '@/components/proteins/usePressedProtein';
import { useProteinChoice } from '@/components/proteins/useProteinChoice';
import { useVariantChoice } from '@/components/proteins/useVariantChoice';
import { VariantList } from '@/components/proteins/VariantList';

interface Props {
  product: ProductModel;
  deliveryDate: string;
  /**
   * Held by the sheet and passed in, since its link to the meal's page needs the pressed sku as
   * well.
   */
  pressed: PressedProtein;
  /** The service has put the meal in the box. */
  isAdded: boolean;
  /**
   * Handed to the add button. The sheet responds by setting isAdded, which comes back through
   * these props and replaces the button.
   */
  onAdded: () => void;
}

const BUTTON_ID = 'protein-sheet__add-button';

/** The choice and its add button, for a meal kit of a current week. */
export function OptionChoices({ product, deliveryDate, pressed, isAdded, onAdded }: Props) {
  const choice = useProteinChoice(product, deliveryDate, pressed);
  // The list compares the other proteins with this one, and it is also what the add button gets
  // while nothing is selected.
  const primary = primaryOf(product.proteins);
  // A unit price of 0 falls through to the display price too. The surcharge is added only to a
  // price that is set and not 0: 1200 with a surcharge of 300 gives 1500, while a missing price
  // stays missing.
  const price = product.price.unitPrice || product.price.displayPrice;
  if (choice.isLoading) return <AwaitedChoices />;
  return (
    <>
      {choice.options.length > 0 && (
        <ProteinCustomizationListV2
          choice={choice}
          comparedWith={primary}
          servings={product.portionSize}
        />
      )}
      {!choice.hasFailed && (
        <Footer
          meal={product}
          price={price && price + choice.surcharge}
          swapCost={choice.swapCost}
          allergens={dietOf(product, choice.selected).allergens}
          isAdded={isAdded}
        >
          <AddToCartButton
            testID={BUTTON_ID}
            modalOpen
            product={product}
            selectedProtein={choice.selected ?? primary}
            onPressAdd={onAdded}
          />
        </Footer>
      )}
    </>
  );
}

/** The same for a dish of an older week, whose variants have to be read first. */
export function VariantChoices({ product, deliveryDate, pressed, isAdded, onAdded }: Props) {
  // The query is passed whole to useVariantChoice, so the loading and failure tested below are
  // read from the choice, not from the query.
  const query = useProductDetailQuery(product.sku, product.legacyType, deliveryDate);
  const choice = useVariantChoice(query, deliveryDate, pressed);
  // Until a variant is selected, the product itself supplies the price and goes to the add button.
  const selected = choice.selected ?? product;
  // This return has to stay below the hooks, which must run in the same order on every render.
  if (choice.isLoading) return <AwaitedChoices />;
  return (
    <>
      <VariantList choice={choice} />
      {!choice.hasFailed && (
        <Footer
          meal={selected}
          price={selected.price?.displayPrice}
          swapCost={choice.swapCost}
          allergens={
            choice.selected
              ? mapDetailRecordToProduct(choice.selected).allergens
              : product.allergens
          }
          isAdded={isAdded}
        >
          <AddToCartButton
            testID={BUTTON_ID}
            modalOpen
            product={selected}
            {...choice.swap}
            onPressAdd={onAdded}
          />
        </Footer>
      )}
    </>
  );
}

/**
 * Takes the place of the footer as well as the list, so nothing can be added before the choice is
 * known.
 */
const AwaitedChoices = () => (
  <Busy>
    <BoxSkeleton height={220} classes="mt-4" />
  </Busy>
);

interface FooterProps {
  meal: ProductOrLine;
  price: number | undefined;
  /** Dollars a serving, where the dish is in the box with another protein. */
  swapCost: number | undefined;
  /** Of the meal with the chosen protein. They are told where the customer avoids any of them. */
  allergens: readonly string[] | undefined;
  isAdded: boolean;
  /** The add button. */
  children: ReactNode;
}

/**
 * The hook is called inside the markup, but unconditionally, so the order of hooks holds; it must
 * not move into one of the branches. Missing allergens become an empty list before the check. Once
 * isAdded is set, the price and the button are no longer drawn, so the meal cannot be added again
 * while the sheet waits to close.
 */
const Footer = ({ meal, price, swapCost, allergens = [], isAdded, children }: FooterProps) => (
  <View>
    {useIsAvoided()(allergens) ? (
      <News says={translate('productDetail.contains', { allergenText: allergens.join(', ') })}>
        <AllergenTextRow allergens={allergens} />
      </News>
    ) : (
      <View style={tailwind('mt-3 border-t border-separator')} />
    )}
    {isAdded ? (
      <News
        says={translate('proteinCustomization.itemAdded')}
        style={tailwind('flex-row items-center justify-center gap-2 h-12 mt-3')}
      >
        <CircleCheck size={22} color={getColor('green')} aria-hidden />
        <TitleText text={translate('proteinCustomization.itemAdded')} classes="text-sm" />
      </News>
    ) : (
      <View style={tailwind('flex-row items-center gap-3 mt-3')}>
        <View testID="protein-sheet__price" style={tailwind('flex-1')}>
          <MealPrice meal={meal} price={price} swapCost={swapCost} classes="text-sm font-bold" />
        </View>
        <View style={tailwind('flex-1')}>{children}</View>
      </View>
    )}
  </View>
);
