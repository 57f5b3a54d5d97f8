/*
 * Draws the frozen-box fee with a tooltip that tells how much more to spend on frozen items and
 * links to them in the menu. The link closes the tooltip, stores the search term and then opens
 * the menu on groceries.
 */
import { BaseText } from '@/components/kit/text/BaseText';
import { tWithComponent } from '@/components/kit/text/tWithComponent';
import { formatCurrency } from '@/formatting/money';
import { useCartBySelectedDate } from '@/hooks/cart';
import { useMyMenuNavigation } from '@/hooks/navigation';
import { useAppDispatch } from '@/hooks/store';
import translate from '@/i18n';
import { L1_CATEGORIES_CODE } from '@/services/content';
import type { ServiceFee } from '@/state/cart/types';
import { setMyMenuSearchTerm, setSearchTerm } from '@/state/search/actions';
import { DEFAULT_FEE_AMOUNTS } from '../fees';
import { InvoiceContainer, isNothing } from './InvoiceContainer';
import { rowTooltip } from './RowTooltip';

interface Props {
  /**
   * The whole fee, not just its sum: the threshold and the usual amount are read from it too.
   */
  amount?: Partial<ServiceFee>;
  /** In place of the usual one, which leads to the menu. */
  tooltip?: { title: string; description: string };
}

/** Absent when the cart says that nothing is due. Of a cart that does not say, it shows the usual fee. */
export function FrozenFee({ amount: fee = {}, tooltip }: Props) {
  const dispatch = useAppDispatch();
  const openMenu = useMyMenuNavigation();
  const frozenTotal = useCartBySelectedDate().summary?.frozenItemsTotal;
  // Stands after the hooks, which have to run on every draw. An amount of "0.00" hides the row; an
  // absent one is not nothing and goes on.
  if (isNothing(fee.amount)) return null;
  // With a threshold of "50" and 30 of frozen items, 20 is left to spend. An absent frozen total
  // counts as 0.
  const missing = Number.parseFloat(String(fee.min_basket_threshold)) - Number(frozenTotal || 0);
  const label = translate('checkoutScreen.orderTotal.frozenBox');

  const showFrozenProducts = () => {
    const term = translate('tooltip.frozenFee.searchTerm');
    // Both search terms are set before the menu opens, so that it starts with them.
    dispatch(setSearchTerm(term));
    dispatch(setMyMenuSearchTerm(term));
    openMenu('MyMenuProductSelection', { initialCategory: L1_CATEGORIES_CODE.Grocery });
  };

  const explanation = (close: () => void) => (
    <BaseText
      classes="text-white"
      text={tWithComponent(
        translate('tooltip.frozenFee.description', {
          leftToSpend: formatCurrency({ amount: missing }),
        }),
        [
          <BaseText
            key="link"
            text={translate('tooltip.frozenFee.frozenProducts')}
            classes="text-white underline"
            numberOfLines={0}
            onPress={() => {
              close();
              showFrozenProducts();
            }}
          />,
        ],
      )}
    />
  );

  // The usual fee is struck through only when the fee has no amount, since the row then falls back
  // to nothing due. A usual fee that is absent, zero or not a number gives way to 10.99. The
  // caller's `tooltip` is spread last, so its description replaces the one with the link.
  return (
    <InvoiceContainer
      testID="order-total__frozen-fee"
      label={label}
      amount={fee.amount}
      discountedAmount={Number(fee.default_service_fee_amount) || DEFAULT_FEE_AMOUNTS.FROZEN_FEE}
      priceType="frozen"
      tooltipRender={rowTooltip({
        testID: 'order-total__frozen-fee-tooltip',
        about: label,
        description: explanation,
        ...tooltip,
      })}
    />
  );
}
