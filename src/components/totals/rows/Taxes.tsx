/*
 * Reduces a cart's taxes to one invoice row, or to nothing when they do not come to more than
 * zero. The list is filtered once, and the result feeds both the fallback sum and the lines that
 * the tooltip draws.
 */
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { formatCurrency } from '@/formatting/money';
import translate from '@/i18n';
import type { CartSummary } from '@/state/cart/types';
import { InvoiceContainer, isNothing } from './InvoiceContainer';
import { rowTooltip } from './RowTooltip';

/** All taxes as one amount, their sum unless it is given. The tooltip names each. */
export function Taxes({ taxes, taxTotal }: Pick<CartSummary, 'taxes' | 'taxTotal'>) {
  // A cart without a tax list gets an empty one, so the sum below is 0 and no row is drawn.
  const due = taxes?.filter(({ amount }) => !isNothing(amount)) ?? [];
  // A given total wins, even "0.00", which is non-empty text. Without one, "0.70" and "0.10" add
  // up to the $0.80 of the row.
  const total = taxTotal
    ? Number(taxTotal)
    : due.reduce((sum, { amount }) => sum + Number.parseFloat(amount), 0);
  // Put as a negation so that NaN, from text that is no number, hides the row too.
  if (!(total > 0)) return null;
  const label = translate('checkoutScreen.orderTotal.taxes');

  // Passed on as a function, since RowTooltip takes plain text or something to call. The labels
  // serve as keys, so they must differ within a cart.
  const breakdown = () =>
    due.map((tax) => (
      <View
        key={tax.label}
        testID={`order-total__taxes-${tax.label}`}
        style={tailwind('flex-row justify-between gap-4 mt-1')}
      >
        <BaseText text={tax.label.toUpperCase()} classes="text-white flex-shrink" />
        <BaseText text={formatCurrency({ amount: tax.amount })} classes="text-white" />
      </View>
    ));

  return (
    <InvoiceContainer
      testID="order-total__taxes"
      label={label}
      amount={total}
      tooltipRender={rowTooltip({
        testID: 'order-total__taxes-tooltip',
        about: label,
        title: translate('tooltip.taxes.title'),
        description: breakdown,
        classes: 'w-44',
      })}
    />
  );
}
