import { View } from 'react-native';

import { GrowingPart } from '@/components/frames/GrowingPart';
import { Card } from '@/components/kit/layout/Card';
import { TitleText } from '@/components/kit/text/TitleText';
import { useIsWeekSkipped } from '@/hooks/delivery';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { selectCartLines } from '@/state/cart/selectors';
import type { CartItemModel } from '@/state/cart/types';
import { quantityHelper } from '@/state/products/units';
import { calculateHEMealsCount, isItemHE } from '@/state/totals/amounts';
import { selectAddonsInCart, selectRecipesInCart } from '@/state/totals/selectors';
import { CartItem } from './CartItem';
import { EmptyCart } from './EmptyCart';

interface Props {
  date: string;
  /** Recipes, ready meals and add-ons each under a heading. Off: one list. */
  hasSections: boolean;
  /** Their own meals come first for those whose plan is ready to eat. */
  readyMealsFirst: boolean;
}

/** The lines of the cart. */
export function OrderSummary({ date, hasSections, readyMealsFirst }: Props) {
  const isSkipped = useIsWeekSkipped(date);
  const held = useAppSelector((state) => selectCartLines(state, date));
  // The service may leave the dishes in the cart of a skipped week.
  const lines = isSkipped ? [] : held;
  return (
    <Card classes="pt-4">
      <TitleText
        role="heading"
        text={translate('cartScreen.orderSummary')}
        classes="text-lg mb-2"
      />
      {lines.length === 0 ? (
        <EmptyCart />
      ) : (
        <GrowingPart staysWhenLower>
          {hasSections ? (
            <Sections date={date} lines={lines} readyMealsFirst={readyMealsFirst} />
          ) : (
            <Lines lines={lines} />
          )}
        </GrowingPart>
      )}
    </Card>
  );
}

type LinesProps = { lines: readonly CartItemModel[] };

function Sections({ date, lines, readyMealsFirst }: Omit<Props, 'hasSections'> & LinesProps) {
  const recipes = useAppSelector((state) => selectRecipesInCart(state, date));
  const products = useAppSelector((state) => selectAddonsInCart(state, date));
  const addons = products.filter((line) => !isItemHE(line));
  const readyMeals = lines.filter(isItemHE);
  const readySection = (
    <Section
      kind="heat-and-eat-recipe"
      lines={readyMeals}
      title={translate('checkoutScreen.orderTotal.selectedPlan.heatneat', {
        recipes: calculateHEMealsCount(readyMeals),
      })}
    />
  );
  return (
    <>
      {readyMealsFirst && readySection}
      <Section kind="recipe" lines={recipes} title={counted(recipes, 'meal')} />
      {!readyMealsFirst && readySection}
      <Section kind="addon" lines={addons} title={counted(addons, 'addon')} />
    </>
  );
}

const counted = ({ length }: readonly CartItemModel[], word: 'meal' | 'addon'): string =>
  quantityHelper(
    length,
    translate(`cartScreen.cart.${word}s`),
    translate(`cartScreen.cart.${word}`),
    true,
  );

const Section = ({ kind, title, lines }: LinesProps & { kind: string; title: string }) =>
  lines.length > 0 && (
    <View>
      <TitleText
        role="heading"
        testID={`cart__item-summary-${kind}-count-text`}
        text={title}
        classes="text-base my-2"
      />
      <Lines lines={lines} />
    </View>
  );

/** A box holds a few dozen lines at most, and the page scrolls them: they are all drawn. */
const Lines = ({ lines }: LinesProps) =>
  lines.map((line, index) => (
    <CartItem key={line.id ?? line.product.id} item={line} index={index} />
  ));
