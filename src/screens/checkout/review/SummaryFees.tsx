import { feeOf } from '@/components/totals/fees';
import { RuralFee, ServiceFee, SmallOrderFee } from '@/components/totals/rows/amountRows';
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

/** The fees that the cart names, each under its own name. */
export function SummaryFees({ cart }: { cart: CartModel }) {
  const frozen = feeOf(cart, SERVICE_FEE_TYPES.FROZEN_BOX);
  const minimum = feeOf(cart, SERVICE_FEE_TYPES.MINIMUM_BASKET);
  // Where a cart has no delivery fee of its own, its fee for a small basket is what delivery costs.
  const delivery = feeOf(cart, SERVICE_FEE_TYPES.DELIVERY) ?? minimum;
  return (
    <>
      {frozen && <FrozenFee amount={frozen} tooltip={frozenTooltip(frozen)} />}
      <RuralFee amount={feeOf(cart, SERVICE_FEE_TYPES.RURAL)?.amount} />
      <ServiceFee amount={feeOf(cart, SERVICE_FEE_TYPES.SERVICE)?.amount} isShownWhenFree />
      {delivery !== minimum && <SmallOrderFee amount={minimum?.amount} />}
      {delivery?.amount ? <DeliveryFee amount={delivery.amount} type={delivery.type} /> : null}
    </>
  );
}
