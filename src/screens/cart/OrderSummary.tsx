import { View } from 'react-native';

import { GrowingPart } from '@/components/frames/GrowingPart';
import { Card } from '@/components/kit/layout/Card';
import { ChangeShield } from '@/components/kit/overlays/ChangeShield';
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
            <Lines lines={lines} linesAbove={0} />
          )}
        </GrowingPart>
      )}
    </Card>
  );
}

interface LinesProps {
  lines: readonly CartItemModel[];
  /** How many stand above them, in other sections. */
  linesAbove: number;
}

function Sections({
  date,
  lines,
  readyMealsFirst,
}: Omit<Props, 'hasSections'> & Pick<LinesProps, 'lines'>) {
  const recipes = useAppSelector((state) => selectRecipesInCart(state, date));
  const products = useAppSelector((state) => selectAddonsInCart(state, date));
  const addons = products.filter((line) => !isItemHE(line));
  const readyMeals = lines.filter(isItemHE);
  const readySection = (
    <Section
      kind="heat-and-eat-recipe"
      lines={readyMeals}
      linesAbove={readyMealsFirst ? 0 : recipes.length}
      title={translate('checkoutScreen.orderTotal.selectedPlan.heatneat', {
        recipes: calculateHEMealsCount(readyMeals),
      })}
    />
  );
  return (
    <>
      {readyMealsFirst && readySection}
      <Section
        kind="recipe"
        lines={recipes}
        linesAbove={readyMealsFirst ? readyMeals.length : 0}
        title={counted(recipes, 'meal')}
      />
      {!readyMealsFirst && readySection}
      <Section
        kind="addon"
        lines={addons}
        linesAbove={recipes.length + readyMeals.length}
        title={counted(addons, 'addon')}
      />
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

const Section = ({ kind, title, ...rows }: LinesProps & { kind: string; title: string }) =>
  rows.lines.length > 0 && (
    <View>
      <TitleText
        role="heading"
        testID={`cart__item-summary-${kind}-count-text`}
        text={title}
        classes="text-base my-2"
      />
      <Lines {...rows} />
    </View>
  );

/** A box holds a few dozen lines at most, and the page scrolls them: they are all drawn. */
const Lines = ({ lines, linesAbove }: LinesProps) =>
  lines.map((line, index) => (
    <View key={line.id ?? line.product.id}>
      <CartItem item={line} index={index} />
      {/* When a line above goes, this one moves under a finger that was aimed at another. */}
      <ChangeShield subject="" state={linesAbove + index} />
    </View>
  ));
