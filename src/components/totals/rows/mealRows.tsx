/** The rows that break the meals down. */
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { selectSubscriptionPortions, selectSubscriptionRecipes } from '@/state/totals/selectors';
import { InvoiceContainer, NOTHING, type Amount } from './InvoiceContainer';
import { rowTooltip } from './RowTooltip';

interface Props {
  amount?: Amount;
  recipesCount?: number;
  servingCount?: number;
  testID?: string;
}

const TEXTS = 'checkoutScreen.orderTotal';

/** Without counts of its own it names those of the subscription. */
export function BasePlan({
  amount = NOTHING,
  basePlan = 'readytocook',
  recipesCount,
  servingCount,
  testID,
}: Props & { basePlan?: 'readytocook' | 'heatneat' }) {
  // Both selectors run before the early return because hooks have to be called in the same order
  // on every render, even when no row is drawn.
  const planRecipes = useAppSelector(selectSubscriptionRecipes);
  const planServings = useAppSelector(selectSubscriptionPortions);
  // Strict equality with the default, so that an omitted amount gives no row. Nothing is parsed
  // here.
  if (amount === NOTHING) return null;
  // `||` rather than `??`: a count of 0 also gives way to the subscription's.
  const recipes = recipesCount || planRecipes;
  const servings = servingCount || planServings;
  // Ready meals need only the number of recipes. Kits need both counts, as 2 recipes for 4 people
  // are also named as 8 servings. When a needed count is missing, the label is the general word
  // for meals.
  const label = () => {
    if (recipes && basePlan === 'heatneat') {
      return translate(`${TEXTS}.selectedPlan.heatneat`, { recipes });
    }
    if (!recipes || !servings) return translate('cartScreen.cart.meals');
    const totalServings = recipes * servings;
    return translate(`${TEXTS}.selectedPlan.readytocook`, { recipes, servings, totalServings });
  };
  return <InvoiceContainer label={label()} amount={amount} testID={testID} />;
}

/** Meal kits beside a plan of ready meals. */
export const RTCPlan = ({ amount = 0, recipesCount = 0, servingCount = 0, testID }: Props) =>
  Number(amount) > 0 ? (
    <InvoiceContainer
      label={translate(`${TEXTS}.rtcPlan`, { recipes: recipesCount, servings: servingCount })}
      amount={amount}
      testID={testID}
    />
  ) : null;

/** More servings than the plan has, or with a minus sign fewer. */
export function AdditionalServings({
  amount = NOTHING,
  servingCount = 0,
  testID,
}: Omit<Props, 'recipesCount'>) {
  // As in BasePlan, only an amount equal to the default is left out.
  if (amount === NOTHING) return null;
  // The sign of the amount, not of the count, picks the wording: "-38.00" reads as fewer servings.
  const isMore = Number.parseFloat(String(amount)) > 0;
  const label = translate(`${TEXTS}.${isMore ? 'additionalServings' : 'fewerServings'}`, {
    numServings: servingCount,
  });
  // The minus is cut from the text because `isSubtracted` brings its own: "-38.00" goes in as
  // "38.00" and is shown as -$38.00.
  return (
    <InvoiceContainer
      label={label}
      amount={String(amount).replace('-', '')}
      isSubtracted={!isMore}
      testID={testID}
      tooltipRender={rowTooltip({
        about: label,
        description: translate(`${TEXTS}.tooltips.additionalServings`),
      })}
    />
  );
}
