import { FEE_ROWS, FeeRows } from '@/components/totals/FeeRows';
import { feeOf } from '@/components/totals/fees';
import { ServiceFee, SmallOrderFee } from '@/components/totals/rows/amountRows';
import { DeliveryFee } from '@/components/totals/rows/DeliveryFee';
import { FrozenFee } from '@/components/totals/rows/FrozenFee';
import { formatCurrency } from '@/formatting/money';
import translate from '@/i18n';
import { SERVICE_FEE_TYPES, type CartModel, type ServiceFee as Fee } from '@/state/cart/types';

const frozenTooltip = ({ amount, min_basket_threshold: threshold }: Fee) => ({
  title: translate('tooltip.frozenFee.title'),
  description: translate('tooltip.frozenFee.descriptionSaved', {
    amount: formatCurrency({ amount }),
    min: formatCurrency({ amount: threshold }),
  }),
});

const ROWS: typeof FEE_ROWS = {
  ...FEE_ROWS,
  FROZEN_BOX: ({ fee }) => fee && <FrozenFee amount={fee} tooltip={frozenTooltip(fee)} />,
  SERVICE: ({ fee }) => <ServiceFee amount={fee?.amount} isShownWhenFree />,
  MINIMUM_BASKET: ({ fee, cart }) =>
    feeOf(cart, SERVICE_FEE_TYPES.DELIVERY) && <SmallOrderFee amount={fee?.amount} />,
};

/** The fees that the cart names, each under its own name. */
export function SummaryFees({ cart }: { cart: CartModel }) {
  // Where a cart has no delivery fee of its own, its fee for a small basket is what delivery costs.
  const delivery =
    feeOf(cart, SERVICE_FEE_TYPES.DELIVERY) ?? feeOf(cart, SERVICE_FEE_TYPES.MINIMUM_BASKET);
  return (
    <>
      <FeeRows cart={cart} rows={ROWS} />
      {delivery?.amount ? <DeliveryFee amount={delivery.amount} type={delivery.type} /> : null}
    </>
  );
}
