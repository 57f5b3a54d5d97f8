/*
 * Lists the bill from the cart's summary in a fixed order: subtotal, fees, discount, taxes,
 * credits. While it is on screen it also keeps the cart's coupon and the entered one in step
 * through `useCartCoupon`. The cart's type decides how it ends and whether a code can be changed
 * here.
 */
import { CouponSection } from '@/components/coupons/entry/CouponSection';
import { useCouponFunctions } from '@/components/coupons/entry/useCouponFunctions';
import { Card } from '@/components/kit/layout/Card';
import { TitleText } from '@/components/kit/text/TitleText';
import { SubTotal } from '@/components/totals/rows/amountRows';
import { InvoiceContainer } from '@/components/totals/rows/InvoiceContainer';
import { Taxes } from '@/components/totals/rows/Taxes';
import { useCartBySelectedDate } from '@/hooks/cart';
import translate from '@/i18n';
import { CART_TYPES } from '@/state/delivery/cartTypes';
import { AwaitedAmount } from './AwaitedAmount';
import { FlexOrderDetails } from './FlexOrderDetails';
import { SummaryFees } from './SummaryFees';
import { useCartCoupon } from './useCartCoupon';

const TEXTS = 'checkoutScreen.orderTotal';

/** The checkout's classic bill: no meals, only what is added to the subtotal and taken off it. */
export function OrderSummary() {
  const cart = useCartBySelectedDate();
  const { summary = {} } = cart;
  // A weekly cart ends with its total and delivery details and offers no change of coupon. Other
  // carts get the coupon field, but only once the summary has a discount, and no total in this
  // card.
  const isWeekly = cart.type === CART_TYPES.CURATED;
  // Called for weekly carts too, which have no coupon field here, because it also checks the code
  // that the cart already has. When the bill goes away it clears the coupon in the store, unless
  // that is a reactivation offer that has not changed since.
  useCartCoupon();
  return (
    <Card testID="checkout__order-summary" classes="py-4">
      <TitleText
        role="heading"
        text={translate('checkoutScreen.cards.title_4')}
        classes="text-base mb-2"
        numberOfLines={2}
      />
      {summary.subtotal ? (
        <SubTotal amount={summary.subtotal} />
      ) : (
        <AwaitedAmount label={translate(`${TEXTS}.subTotal`)} />
      )}
      <SummaryFees cart={cart} />
      <Deduction label={translate(`${TEXTS}.yourDiscount`)} amount={summary.discountTotal} />
      {!isWeekly && !!summary.discounts?.length && <CouponChange cartOrigin={cart.type} />}
      <Taxes taxes={summary.taxes} taxTotal={summary.taxTotal} />
      <Deduction label={translate(`${TEXTS}.yourCredits`)} amount={summary.creditAmount} />
      {isWeekly && <FlexOrderDetails total={summary.grandTotal} />}
    </Card>
  );
}

/** A code that passes its check here reaches the cart through `useCartCoupon`. */
function CouponChange({ cartOrigin }: { cartOrigin?: string }) {
  const coupons = useCouponFunctions();
  return (
    <CouponSection
      {...coupons}
      enableCouponChange
      allowEmptyCoupon={false}
      cartOrigin={cartOrigin}
    />
  );
}

/**
 * Number(undefined) is NaN, and NaN > 0 is false, so a missing amount leaves no row, and neither
 * does "0.00". With "5.00" the row appears and receives the string as it came.
 */
const Deduction = ({ label, amount }: { label: string; amount?: string }) =>
  Number(amount) > 0 ? (
    <InvoiceContainer isSubtracted label={label} amount={amount} amountClasses="text-red-500" />
  ) : null;
